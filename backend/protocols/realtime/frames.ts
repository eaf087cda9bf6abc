import { parseObject } from '../../http';
import type { Message } from './session';

/** Maximum number of characters in one message, which limits the server's memory. */
const MAX_LENGTH = 32 << 20;

/** Joins long messages: a frame with their number announces the parts. A single "0" is a keep-alive. */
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
    if (length > MAX_LENGTH) throw new Error('The message is too long');
    pieces.push(frame);
    if (pieces.length < expected) return;
    const text = pieces.join('');
    expected = 0;
    length = 0;
    pieces = [];
    deliver(parseObject(text));
  };
}
