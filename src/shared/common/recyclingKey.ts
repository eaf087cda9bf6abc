import type { PictureSource } from './pictureSource';

/**
 * Names a picture of the web. A row that a list uses anew then shows none until its own has come, not the last row's. What
 * the app itself has drawn changes without a gap.
 */
export function recyclingKey(source: PictureSource): string | undefined {
  const address = typeof source === 'object' ? source?.uri : source;
  return typeof address === 'string' && address.startsWith('http') ? address : undefined;
}
