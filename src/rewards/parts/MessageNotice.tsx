import { Notice } from '#/shared/common/Notice';
import type { Message } from './messages';

/** Shows the result of a purchase. */
export const MessageNotice = ({ message, onClose }: { message: Message | undefined; onClose: () => void }) =>
  message && (
    <Notice title={message.title} button={message.button} onClose={onClose}>
      {message.text}
    </Notice>
  );
