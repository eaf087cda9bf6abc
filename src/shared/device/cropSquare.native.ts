import type { cropSquare as web } from './cropSquare';
import { resizePicture } from './resizePicture';

const SIDE = 640;

/** The phone's own picker has let the user cut the picture, and leaves it as large as the camera took it. */
export const cropSquare: typeof web = (source) => resizePicture(source, SIDE);
