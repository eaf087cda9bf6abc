/** A browser opens the camera on phones and tablets only. */
export const offersCamera = (): boolean => matchMedia('(pointer: coarse)').matches;

/** Whether photos have a picker of their own, beside the one for files. */
export const offersPhotoLibrary = (): boolean => false;
