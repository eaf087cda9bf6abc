import { useEffect, useState } from 'react';
import type { QuestionItem } from '#/app/store';
import { onBackground } from '#/shared/device/foreground';
import { userDay } from '#/shared/time';
import { currentUser } from '#/shared/user';
import { type Place, readDraft, removeDraft, saveDraft } from './draft';
import { publishMeters } from '#/shared/writing/meters';
import { useThresholds } from '#/shared/writing/useWriting';
import { Writing } from '#/shared/writing/Writing';

/** An answer that outlives a look into another app, a call and the end of the app, until it is sent. */
export class KeptAnswer {
  private sent = false;
  private readonly place: Place;
  readonly writing: Writing;
  readonly restored: Promise<boolean>;

  constructor({ key, quest_id, quest_name_en, power_tag, date }: QuestionItem) {
    this.place = { email: currentUser()?.email ?? '', quest_id: quest_id ?? key, date };
    this.writing = new Writing({ question: quest_name_en ?? '', power_skill: power_tag });
    this.restored = this.restore();
  }

  /** Brings back what was written before, unless something new stands there already. Tells whether it has. */
  private async restore(): Promise<boolean> {
    const draft = await readDraft(this.place, userDay(currentUser()?.timezone));
    if (!draft || this.writing.now.text) return false;
    this.writing.restore(draft);
    return true;
  }

  keep(): void {
    if (!this.sent && this.writing.now.text.trim()) void saveDraft(this.place, this.writing.now);
  }

  /** The text stays on the device until the cloud has it. */
  send(): void {
    this.keep();
    this.sent = true;
  }

  forget = (): void => void removeDraft(this.place);

  /** A deleted text is gone for good. */
  forgetDeleted(): () => void {
    let wasWritten = false;
    return this.writing.follow(() => {
      const isWritten = this.writing.now.text.trim() !== '';
      if (wasWritten && !isWritten) this.forget();
      wasWritten = isWritten;
    });
  }
}

/** The answer to a question, from the page's first moment to its last. */
export function useAnswer(item: QuestionItem): KeptAnswer {
  const [answer] = useState(() => new KeptAnswer(item));
  useThresholds(answer.writing);
  useEffect(() => {
    publishMeters();
    const stops = [answer.forgetDeleted(), onBackground(() => answer.keep())];
    return () => {
      for (const stop of stops) stop();
      answer.keep();
    };
  }, [answer]);
  return answer;
}
