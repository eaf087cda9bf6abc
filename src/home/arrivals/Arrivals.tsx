import type { Stored } from '#/shared/records/database';

interface Props {
  visit: number;
  answering: boolean;
  onRecord: (record: Stored) => void;
}

/** Looks for what has come for the user since the last look, and opens it. Shows nothing itself. */
export function Arrivals(_: Props) {
  return null;
}
