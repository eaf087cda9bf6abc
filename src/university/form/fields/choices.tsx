import { useForm } from '#/shared/form/form';
import { useSay } from '#/shared/language';
import type { CommentType } from '#/shared/sessions/session';
import type { ListedTopic } from '../../topics/topics';
import type { Draft } from '../draft';
import { ChoiceField } from './ChoiceField';

const followers = (count: number): string => (count ? `${count} ${count > 1 ? 'followers' : 'follower'}` : '');

/** Field for the session's topic. */
export function TopicChoice({ topics, chosen }: { topics: readonly ListedTopic[]; chosen: string | null }) {
  const say = useSay();
  const { busy, change, begin } = useForm<Draft>();
  const byName = topics.toSorted((a, b) => (a.name < b.name ? -1 : 1));
  return (
    <ChoiceField
      label={say('Add to Topic (optional)', 'เพิ่มหัวข้อ (ถ้าต้องการ)')}
      caption={say('Only add to topic if relevant. Followers notified.', 'เพิ่มหัวข้อเมื่อเกี่ยวข้องเท่านั้น และแจ้งเตือนผู้ติดตาม')}
      options={byName.map(({ key, name, follower }) => ({ key, label: name, note: followers(follower) }))}
      chosen={chosen}
      disabled={busy}
      onPress={() => begin()}
      onChoose={(topic) => change({ topic })}
    />
  );
}

export function CommentChoice() {
  const say = useSay();
  const { draft, busy, change, begin } = useForm<Draft>();
  const permissions: readonly { key: CommentType; label: string }[] = [
    { key: 1, label: say('Anyone can comment', 'ทุกคน') },
    { key: 2, label: say('Only signees can comment', 'เฉพาะผู้เข้าร่วม') },
    { key: 3, label: say('Only me', 'เฉพาะฉัน') },
  ];
  const question = say('Who can comment in your session?', 'ใครสามารถแสดงความคิดเห็นได้บ้าง');
  return (
    <ChoiceField
      label={question}
      caption={question}
      options={permissions}
      chosen={draft.comments}
      disabled={busy}
      onPress={() => begin()}
      onChoose={(comments) => change({ comments })}
    />
  );
}
