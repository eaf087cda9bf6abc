import type { Stored } from '#/shared/records/database';
import type { CheckedIn } from '../arrivals/checkIns';

interface Props {
  record?: Stored;
  /** Who has checked in since the last look: each entry shows once. */
  checkedIn?: readonly CheckedIn[];
  answering: boolean;
}

/** What slides in over the scene: achievements, approvals, nudges, who has checked in. */
export function Notices(_: Props) {
  return null;
}
