import Constants from 'expo-constants';
import { Platform } from 'react-native';
import type { Device } from './device';

const android = Platform.OS === 'android' ? Platform.constants : undefined;

export const device: Device = {
  os_name: android ? 'Android' : 'iOS',
  os_version: android?.Release ?? String(Platform.Version),
  device_model: android?.Model ?? Constants.deviceName ?? '',
  manufacturer: android?.Manufacturer ?? 'Apple',
};
