/** Phones have no URL. */
export const openByUrl = (): boolean => false;
