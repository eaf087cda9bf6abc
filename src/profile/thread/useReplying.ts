import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { store } from '#/app/store';
import type { Mentioned } from '#/shared/writing/mentions/mentions';
import { useNewWriting } from '#/shared/writing/useWriting';
import type { Written } from '#/shared/writing/Writing';
import type { Pressed } from './OptionsBox';
import { type Sending, saveEdit, sendReply, unsentReply } from './sending';
import type { Entry, Thread } from './thread';

/** What the user writes in an open conversation: a new reply, or another wording of an earlier one. */
export function useReplying(thread: Thread) {
  const writing = useNewWriting();
  const [handed] = useState({ thread, entry: (store.getState().main.message_copy as Pressed).edits });
  const [edited, setEdited] = useState(handed.entry);
  const isOpen = useRef(false);

  useEffect(() => {
    isOpen.current = true;
    if (handed.entry) writing.write(handed.entry.message);
    else {
      void unsentReply(handed.thread).then((text) => {
        if (text && isOpen.current && writing.now.text === '') writing.write(text);
      });
    }
    return () => {
      isOpen.current = false;
    };
  }, [writing, handed]);

  function edit(entry: Entry, text = entry.message): void {
    setEdited(entry);
    writing.write(text);
  }

  function endEdit(): void {
    if (!edited) return;
    setEdited(undefined);
    writing.write('');
    Keyboard.dismiss();
  }

  /** What could not be sent returns, unless something else was typed meanwhile. */
  function empty(sent: Promise<boolean>, giveBack: () => void): void {
    setEdited(undefined);
    writing.write('');
    void sent.then((done) => {
      if (!done && isOpen.current && writing.now.text === '') giveBack();
    });
  }

  /** Nothing comes back if it cannot be sent now: the text stays. */
  function send(written: Written, mentioned: readonly Mentioned[]): Pick<Sending, 'scored'> | undefined {
    if (edited) {
      const saved = saveEdit(thread, edited, written.text);
      if (!saved) return undefined;
      empty(saved, () => edit(edited, written.text));
      return {};
    }
    const sending = sendReply(thread, written, mentioned);
    if (sending) empty(sending.sent, () => writing.write(written.text));
    return sending;
  }

  return { writing, edited, edit, endEdit, send };
}
