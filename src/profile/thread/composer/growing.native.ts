export const growing = undefined;
