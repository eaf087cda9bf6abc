export { levelBadge } from './levelBadge';
export { type House, houseOf, houses, type Sight } from './table';
