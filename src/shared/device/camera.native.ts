import { Platform } from 'react-native';

/** Android's own library picker leads to the camera. */
export const offersCamera = (): boolean => Platform.OS === 'ios';

/** Android's picker for files shows photos too. */
export const offersPhotoLibrary = (): boolean => Platform.OS === 'ios';
