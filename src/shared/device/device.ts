/** What kind of device this is, for crash reports. */
export interface Device {
  os_version: string;
  device_model: string;
  manufacturer: string;
}

export const device: Device = { os_version: '', device_model: navigator.userAgent, manufacturer: 'browser' };
