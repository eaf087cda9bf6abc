/** Whether to offer the camera. Browsers open it on phones and tablets only. */
export const offersCamera = (): boolean => matchMedia('(pointer: coarse)').matches;

/** Whether to offer a photo picker besides the file picker. */
export const offersPhotoLibrary = (): boolean => false;
