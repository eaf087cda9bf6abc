import { store, useAppSelector } from '#/app/store';
import { copyMessage } from '#/shared/actions';
import type { HostedProps } from '../hosted';
import { openThread } from './opening';
import { OptionsBox, type Pressed } from './OptionsBox';
import { isSame, repliesOf } from './thread';

/** What can be done with a message that was held in the inbox. A message to change opens its conversation. */
export function MessageOptions({ visible, onClose }: HostedProps) {
  const { item, entry } = useAppSelector((state) => state.main.message_copy as Pressed);
  if (!item || !entry) return null;
  function edit(): void {
    if (!item) return;
    store.dispatch(copyMessage({ edits: entry }));
    openThread(item);
  }
  return (
    <OptionsBox
      visible={visible}
      entry={entry}
      canEdit={repliesOf(item).some((reply) => isSame(reply, entry))}
      onEdit={edit}
      onClose={onClose}
    />
  );
}
