import { appVersion } from '#/app/settings';
import type { Device } from '#/shared/device/device';

/** Device details for the support team. */
export const deviceFacts = ({ device_model, os_name, os_version }: Device): readonly (readonly [string, string])[] => [
  ['Device: ', device_model],
  ['OS: ', `${os_name} ${os_version}`.trim()],
  ['Brevola: ', appVersion],
];

export const supportText = (device: Device, lineBreak = '\n'): string =>
  deviceFacts(device)
    .map((fact) => fact.join(''))
    .join(lineBreak);

/**
 * Mail apps on iOS and newer Android versions read the body of a `mailto:` link as HTML; older Android versions and
 * desktops don't.
 */
export function mailLineBreak({ os_name, os_version }: Device): string {
  const readsHtml = os_name === 'iOS' || (os_name === 'Android' && Number.parseInt(os_version, 10) >= 9);
  return readsHtml ? '<br>' : '\n';
}
