export { type House, houseOf, houseOfColour, houses, type Sight } from './table';
