import type { Writing, Written } from '../Writing';
import { drafts, type Place } from '.';

/**
 * Empties the field at once, as a chat does. The draft stays until the cloud has the text, and a text that cannot be sent
 * returns to the field, before what was typed meanwhile. Tells whether it was sent.
 */
export async function sendWriting(
  writing: Writing,
  place: Place,
  send: (written: Written) => Promise<unknown>,
): Promise<boolean> {
  const written = writing.now;
  writing.write('');
  drafts.keep(place, written);
  try {
    await send(written);
  } catch (error) {
    console.warn('A text was not sent', error);
    const typed = writing.now.text;
    if (typed.trim()) writing.write(`${written.text}\n${typed}`);
    else writing.restore(written);
    return false;
  }
  if (!writing.now.text.trim()) drafts.forget(place.about);
  return true;
}
