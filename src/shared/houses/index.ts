export { type BuildingImages, type House, houseOf, houseOfColour, houses } from './table';
