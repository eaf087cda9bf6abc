import { useAppSelector } from '#/app/store';
import type { HostedProps } from '#/shared/common/hosted';
import { OptionsBox, type Pressed } from './OptionsBox';
import { openThread } from './opening';
import { isSame, repliesOf } from './thread';

/** What can be done with a message that was held in the inbox. A message to change opens its conversation. */
export function MessageOptions({ visible, onClose }: HostedProps) {
  const { item, entry } = useAppSelector((state) => state.main.message_copy as Pressed);
  if (!item || !entry) return null;
  return (
    <OptionsBox
      visible={visible}
      entry={entry}
      canEdit={repliesOf(item).some((reply) => isSame(reply, entry))}
      onEdit={() => openThread(item, entry)}
      onClose={onClose}
    />
  );
}
