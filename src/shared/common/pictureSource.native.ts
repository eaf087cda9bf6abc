import type { PictureSource } from './pictureSource';

/** Phones choose the size by themselves. */
export const sharpest = (source: PictureSource): PictureSource => source;
