import type { cropSquare as web } from './cropSquare';
import { resizePicture } from './resizePicture';

const SIDE = 640;

/** Reduces the image. The user has already cropped it in the phone's picker. */
export const cropSquare: typeof web = (source) => resizePicture(source, SIDE);
