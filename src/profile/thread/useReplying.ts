import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { store } from '#/app/store';
import type { Mentioned } from '#/shared/writing/mentions/mentions';
import { useNewWriting } from '#/shared/writing/useWriting';
import type { Written } from '#/shared/writing/Writing';
import type { Pressed } from './OptionsBox';
import { keepReply, type Sending, saveEdit, sendReply, unsentReply } from './sending';
import type { Entry, Thread } from './thread';

/** What the user writes in an open conversation: a new reply, or another wording of an earlier one. */
export function useReplying(thread: Thread) {
  const writing = useNewWriting();
  const [handed] = useState({ thread, entry: (store.getState().main.message_copy as Pressed).edits });
  const [edited, setEdited] = useState(handed.entry);
  const isOpen = useRef(false);
  /** Whether the box holds a reply in the making, and not the new wording of an earlier one or what has just been sent. */
  const isReply = useRef(!handed.entry);

  useEffect(() => {
    const restore = async () => {
      const text = await unsentReply(handed.thread);
      if (text && isOpen.current && isReply.current && writing.now.text === '') writing.write(text);
    };
    isOpen.current = true;
    if (handed.entry) writing.write(handed.entry.message);
    else void restore();
    let last = writing.now.text;
    const stop = writing.follow(() => {
      const { text } = writing.now;
      if (isReply.current && text !== last) keepReply(handed.thread, text);
      last = text;
    });
    return () => {
      isOpen.current = false;
      stop();
    };
  }, [writing, handed]);

  function edit(entry: Entry, text = entry.message): void {
    isReply.current = false;
    setEdited(entry);
    writing.write(text);
  }

  function clear(): void {
    setEdited(undefined);
    isReply.current = false;
    writing.write('');
    isReply.current = true;
  }

  function endEdit(): void {
    if (!edited) return;
    clear();
    Keyboard.dismiss();
  }

  /** What could not be sent returns, unless something else was typed meanwhile. */
  function empty(sent: Promise<boolean>, giveBack: () => void): void {
    clear();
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
