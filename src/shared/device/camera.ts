/** A browser opens the camera on phones and tablets only. */
export const offersCamera = (): boolean => matchMedia('(pointer: coarse)').matches;
