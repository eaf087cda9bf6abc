import type { cutSquare as web } from './cutSquare';
import { smallerPicture } from './smallerPicture';

const SIDE = 640;

/** The phone's own picker has let the user cut the picture, and leaves it as large as the camera took it. */
export const cutSquare: typeof web = (source) => smallerPicture(source, SIDE);
