/** Milliseconds in which the summary folds into the home scene. */
export const COLLAPSE_MS = 800;
