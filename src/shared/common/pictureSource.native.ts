import type { PictureSource } from './pictureSource';

/** Phones choose the right size by themselves. */
export const sourceForDensity = (source: PictureSource): PictureSource => source;
