/** The colour of check-ins and company values on a profile. */
export const PURPLE = '#5F32A7';
