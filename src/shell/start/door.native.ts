/** Phones have no address line. */
export const openByAddress = (): boolean => false;
