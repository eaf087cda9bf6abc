import { Accuracy, getCurrentPositionAsync, requestForegroundPermissionsAsync } from 'expo-location';

export interface Position {
  latitude: number;
  longitude: number;
}

/** Where the device is. */
export const location = {
  /** Asks the user, the first time. */
  allow: async (): Promise<boolean> => (await requestForegroundPermissionsAsync()).granted,
  async position(): Promise<Position> {
    const { coords } = await getCurrentPositionAsync({ accuracy: Accuracy.High });
    return { latitude: coords.latitude, longitude: coords.longitude };
  },
};
