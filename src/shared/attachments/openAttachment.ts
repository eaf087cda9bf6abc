import { openFile } from '#/shared/device/openFile';
import { inBackground } from '#/shared/inBackground';

export const openAttachment = (address: string, name: string): void =>
  inBackground(openFile({ address, name }), `${name} did not open`);
