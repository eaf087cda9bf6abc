/** Phones keep covered scenes as they are. */
export const useCovered = (): false => false;
