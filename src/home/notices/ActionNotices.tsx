import { ApprovalRewardNotice } from './ApprovalRewardNotice';
import { CheckinAvatarNotice, useCheckinAvatarInvitation } from './CheckinAvatarNotice';

/** What asks for an answer above the feed: one at a time, so that nobody presses the buttons of another notice. */
export function ActionNotices() {
  const invitation = useCheckinAvatarInvitation();
  return (
    <>
      <ApprovalRewardNotice waits={invitation.text !== undefined} />
      <CheckinAvatarNotice {...invitation} />
    </>
  );
}
