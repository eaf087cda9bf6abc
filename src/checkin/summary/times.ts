/** Milliseconds in which the summary folds into the home scene. */
export const COLLAPSE = 800;
