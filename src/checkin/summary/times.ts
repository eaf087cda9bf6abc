/** Milliseconds of the animation from the summary to the home scene. */
export const COLLAPSE_MS = 800;
