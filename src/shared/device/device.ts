/** What kind of device this is, for crash reports and for those who help. */
export interface Device {
  os_name: string;
  os_version: string;
  device_model: string;
  manufacturer: string;
}

const { userAgent } = navigator;

/** Browsers tell it in their own words: "Mozilla/5.0 (Windows NT 10.0; …) … Chrome/143.0.0.0 Safari/537.36". */
export const device: Device = {
  os_name: /\(([^;)]+)/.exec(userAgent)?.[1] ?? '',
  os_version: '',
  device_model: /(Firefox|Chrome|Version)\/[\d.]+/.exec(userAgent)?.[0] ?? userAgent,
  manufacturer: 'browser',
};
