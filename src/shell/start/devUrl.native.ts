/** Phones have no address line. */
export const openByUrl = (): boolean => false;
