import { Linking, Platform } from 'react-native';
import { storePages } from '#/app/settings';

/** Opens the app's own page in the store of the platform. */
export async function openStorePage(): Promise<void> {
  try {
    await Linking.openURL(Platform.OS === 'ios' ? storePages.ios : storePages.android);
  } catch (error) {
    console.warn('The store page did not open', error);
  }
}
