import { Platform } from 'react-native';

/** Whether to offer the camera. Android's photo picker has its own button for it. */
export const offersCamera = (): boolean => Platform.OS === 'ios';

/** Whether to offer a photo picker. Android's file picker shows photos too. */
export const offersPhotoLibrary = (): boolean => Platform.OS === 'ios';
