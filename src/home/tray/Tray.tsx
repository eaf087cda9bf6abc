import type { Stored } from '#/shared/records/database';

interface Props {
  record?: Stored;
  answering: boolean;
  onAnswering: (answering: boolean) => void;
}

/** Who waits for an answer of the user: faces to tap, or to drag away. */
export function Tray(_: Props) {
  return null;
}
