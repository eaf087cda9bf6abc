import type { Stored } from '#/shared/records/database';

/** What slides in over the scene: achievements, approvals, nudges, who has checked in. */
export function Notices(_: { record?: Stored; answering: boolean }) {
  return null;
}
