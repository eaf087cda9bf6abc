import { parseObject } from '../../http';
import type { Message } from './session';

/** Characters in one message: more than any app sends, and little enough for everybody's memory. */
const LONGEST = 32 << 20;

/** Joins long messages, which arrive in pieces after a frame with only their number. A lone 0 keeps the line open. */
export function joinFrames(deliver: (message: Message) => void): (frame: string) => void {
  let expected = 0;
  let pieces: string[] = [];
  let length = 0;
  return (frame) => {
    if (expected === 0 && /^\d{1,6}$/.test(frame)) {
      expected = Number(frame);
      return;
    }
    length += frame.length;
    if (length > LONGEST) throw new Error('The message is too long');
    pieces.push(frame);
    if (pieces.length < expected) return;
    const text = pieces.join('');
    expected = 0;
    length = 0;
    pieces = [];
    deliver(parseObject(text));
  };
}
