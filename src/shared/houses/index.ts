export { levelBadge } from './levelBadge';
export { type House, houseOf, houses } from './table';
