import type { PictureSource } from './sharpest';

/** Phones choose the size by themselves. */
export const sharpest = (source: PictureSource): PictureSource => source;
