import Constants from 'expo-constants';
import { Platform } from 'react-native';
import type { Device } from './device';

const android = Platform.OS === 'android' ? Platform.constants : undefined;

export const device: Device = {
  os_version: String(Platform.Version),
  device_model: android?.Model ?? Constants.deviceName ?? '',
  manufacturer: android?.Manufacturer ?? 'Apple',
};
