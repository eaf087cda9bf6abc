import { addDays, deviceDay } from '#/shared/time';
import { drafts } from '#/shared/writing/drafts';
import { ScoredText, type ScoredTextState } from '#/shared/writing/ScoredText';
import type { Answer } from './Answer';

/** Nobody waits longer for an answer. */
const DAYS = 7;

const aboutOf = (key: string): string => `tray/${key}`;

/** What the user has entered, with or without the scores of the texts. */
const entered = (form: object, withScores: boolean): object =>
  Object.fromEntries(
    Object.entries(form).map(([name, value]) => {
      if (!(value instanceof ScoredText)) return [name, value];
      return [name, withScores ? value.now : value.now.text];
    }),
  );

const essenceOf = ({ now }: Answer): string => JSON.stringify(entered(now.form, false));

function restore(answer: Answer, kept: Readonly<Record<string, unknown>>): void {
  const { form } = answer.now;
  const values: Record<string, unknown> = {};
  for (const [name, value] of Object.entries(kept)) {
    const field = (form as Record<string, unknown>)[name];
    if (field instanceof ScoredText) field.restore(value as ScoredTextState);
    else values[name] = value;
  }
  answer.change(values);
}

/**
 * Keeps an answer on the device for as long as its form is open, and fills a new form with what was entered before the app
 * was closed. The returned function ends it.
 */
export function autosaveAnswer(key: string, answer: Answer): () => void {
  const place = { about: aboutOf(key), until: addDays(deviceDay(), DAYS) };
  let last = essenceOf(answer);
  const save = () => {
    const essence = essenceOf(answer);
    if (essence === last) return;
    last = essence;
    drafts.save(place, entered(answer.now.form, true));
  };
  const texts = Object.values(answer.now.form).filter((value) => value instanceof ScoredText);
  const stops = [answer.subscribe(save), ...texts.map((text) => text.subscribe(save))];
  let open = true;
  const first = last;
  void drafts.read<Record<string, unknown>>(place).then((kept) => {
    if (open && kept && essenceOf(answer) === first) restore(answer, kept);
  });
  return () => {
    open = false;
    for (const stop of stops) stop();
  };
}

/** It was sent, or nobody waits for it any more. */
export const deleteAnswerDraft = (key: string): void => drafts.remove(aboutOf(key));
