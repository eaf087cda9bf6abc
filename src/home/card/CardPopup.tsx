import type { Stored } from '#/shared/records/database';

interface Props {
  card?: Stored | string;
  onClose: () => void;
}

/** One card of the feed with everything about it. */
export function CardPopup(_: Props) {
  return null;
}
