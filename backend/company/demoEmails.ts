/** E-mail addresses of the demo's users who appear in the seed data by name. */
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
export const farah = 'farah.iskandar@demo.test';
export const hafiz = 'hafiz.rahmat@demo.test';
export const james = 'james.whitcombe@demo.test';
export const kanya = 'kanya.phromdee@demo.test';
export const tom = 'tom.ashdown@demo.test';
