import { openProfileReaction } from '#/shared/cards/openProfileReaction';
import { EnglishOrThai } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import type { Thread } from '../thread';
import { LinkButton } from './LinkButton';
import { MessageText } from './MessageText';
import { Foot, Head } from './Sender';

/** A colleague's welcome to a new employee. */
export function Welcome({ thread }: { thread: Thread }) {
  const say = useSay();
  const { email, email_name = '', team_name = '', val_introduce, val_welcome_msg, val_welcome_help } = thread;
  const first = email_name.split(' ')[0];
  return (
    <EnglishOrThai>
      <Head thread={thread}>
        {email_name &&
          say(
            `A welcome message from ${email_name} on the ${team_name} team`,
            `ข้อความต้อนรับจาก ${email_name} จากทีม ${team_name}`,
          )}
      </Head>
      {[val_introduce, val_welcome_msg, val_welcome_help].filter(Boolean).map((paragraph) => (
        <MessageText key={paragraph}>{paragraph}</MessageText>
      ))}
      <LinkButton
        label={say(`View ${first}’s Profile`, `ดูโปรไฟล์ของ ${first}`)}
        onPress={() => openProfileReaction(email, 'ProfileUpdates')}
      />
      <Foot thread={thread} before="from " />
    </EnglishOrThai>
  );
}
