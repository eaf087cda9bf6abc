/** Phones keep covered scenes as they are. */
export const coveredScenes = {};

export const useCovered = (): false => false;
