import { drawArt } from './tools/build';

/** Draws the images and animations whose code has changed. `npm start` and every build do this too. */
export default drawArt;
