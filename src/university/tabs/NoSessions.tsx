import { Empty } from '#/shared/common/Empty';
import { useSay } from '#/shared/language';

/** Empty state of the lists. */
export function NoSessions() {
  const say = useSay();
  return (
    <Empty>
      {say('Create a session to initiate learning and activity with others', 'สร้างเซสชั่นเพื่อเริ่มเรียนรู้และทำกิจกรรมกับผู้อื่น')}
    </Empty>
  );
}
