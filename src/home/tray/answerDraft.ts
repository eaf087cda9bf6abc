import { addDays, deviceDay } from '#/shared/time';
import { drafts } from '#/shared/writing/drafts';
import { ScoredText, type ScoredTextState } from '#/shared/writing/ScoredText';
import type { Answer } from './Answer';

/** Days after which a draft expires, like the request itself. */
const DAYS = 7;

const aboutOf = (key: string): string => `tray/${key}`;

/** The form's values as plain data, with or without the scores of its texts. */
const formValues = (form: object, withScores: boolean): object =>
  Object.fromEntries(
    Object.entries(form).map(([name, value]) => {
      if (!(value instanceof ScoredText)) return [name, value];
      return [name, withScores ? value.now : value.now.text];
    }),
  );

const serialize = ({ now }: Answer): string => JSON.stringify(formValues(now.form, false));

function restore(answer: Answer, draft: Readonly<Record<string, unknown>>): void {
  const { form } = answer.now;
  const values: Record<string, unknown> = {};
  for (const [name, value] of Object.entries(draft)) {
    const field = (form as Record<string, unknown>)[name];
    if (field instanceof ScoredText) field.restore(value as ScoredTextState);
    else values[name] = value;
  }
  answer.change(values);
}

/**
 * Restores the draft of an answer into an empty form, and stores every change of it on the device. Returns a function
 * that stops this.
 */
export function autosaveAnswer(key: string, answer: Answer): () => void {
  const draftKey = { about: aboutOf(key), until: addDays(deviceDay(), DAYS) };
  let last = serialize(answer);
  const save = () => {
    const serialized = serialize(answer);
    if (serialized === last) return;
    last = serialized;
    drafts.save(draftKey, formValues(answer.now.form, true));
  };
  const texts = Object.values(answer.now.form).filter((value) => value instanceof ScoredText);
  const stops = [answer.subscribe(save), ...texts.map((text) => text.subscribe(save))];
  let open = true;
  const first = last;
  void drafts.read<Record<string, unknown>>(draftKey).then((draft) => {
    if (open && draft && serialize(answer) === first) restore(answer, draft);
  });
  return () => {
    open = false;
    for (const stop of stops) stop();
  };
}

/** Call this when the answer was sent, or its request is gone. */
export const deleteAnswerDraft = (key: string): void => drafts.remove(aboutOf(key));
