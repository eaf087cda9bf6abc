import { openFile } from '#/shared/device/openFile';
import { inBackground } from '#/shared/inBackground';

export const openAttachment = (url: string, name: string): void =>
  inBackground(openFile({ address: url, name }), `${name} could not be opened`);
