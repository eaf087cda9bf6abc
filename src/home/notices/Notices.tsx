import { AchievementToasts } from '#/shared/achievements/AchievementToasts';
import { UnsentAnswerNotice } from '#/shared/questions/UnsentAnswerNotice';
import type { UserRecord } from '#/shared/records/userRecord';
import { ActionNotices } from './ActionNotices';
import { PersistentNotice } from './PersistentNotice';

interface Props {
  record?: UserRecord;
  answering: boolean;
}

/** Notices above the home scene, such as achievements and approvals. */
export const Notices = ({ record, answering }: Props) => (
  <>
    {!answering && <PersistentNotice record={record} />}
    <ActionNotices />
    <AchievementToasts atHome />
    <UnsentAnswerNotice />
  </>
);
