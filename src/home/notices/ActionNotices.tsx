import { ApprovalRewardNotice } from './ApprovalRewardNotice';
import { CheckinAvatarNotice, useCheckinAvatarInvitation } from './CheckinAvatarNotice';

/**
 * Notices with buttons, above the feed. Only one is shown at a time, so that a tap can't hit a button of the next one.
 */
export function ActionNotices() {
  const invitation = useCheckinAvatarInvitation();
  return (
    <>
      <ApprovalRewardNotice waits={invitation.text !== undefined} />
      <CheckinAvatarNotice {...invitation} />
    </>
  );
}
