/** Those of the demo company of whom its stories tell. */
export const emma = 'employee@demo.test';
export const ploy = 'thai@demo.test';
export const daniel = 'manager@demo.test';
export const grace = 'admin@demo.test';
export const helena = 'helena.marsh@demo.test';
export const aiman = 'aiman.zulkarnain@demo.test';
export const chloe = 'chloe.redfern@demo.test';
export const malee = 'malee.intharat@demo.test';
export const arthit = 'arthit.saengthong@demo.test';
export const oliver = 'oliver.stanhope@demo.test';
export const nattapong = 'nattapong.kittisak@demo.test';
export const siriporn = 'siriporn.chaiyasit@demo.test';
