/** Device model and system, for crash reports and support. */
export interface Device {
  os_name: string;
  os_version: string;
  device_model: string;
  manufacturer: string;
}

const { userAgent } = navigator;

/** Parsed from the user agent: "Mozilla/5.0 (Windows NT 10.0; …) … Chrome/143.0.0.0 Safari/537.36". */
export const device: Device = {
  os_name: /\(([^;)]+)/.exec(userAgent)?.[1] ?? '',
  os_version: '',
  device_model: /(Firefox|Chrome|Version)\/[\d.]+/.exec(userAgent)?.[0] ?? userAgent,
  manufacturer: 'browser',
};
