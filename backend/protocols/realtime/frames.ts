import { parseObject } from '../../http';
import type { Message } from './session';

/** Joins long messages, which arrive in pieces after a frame with only their number. A lone 0 keeps the line open. */
export function joinFrames(deliver: (message: Message) => void): (frame: string) => void {
  let expected = 0;
  let pieces: string[] = [];
  return (frame) => {
    if (expected === 0 && /^\d{1,6}$/.test(frame)) {
      expected = Number(frame);
      return;
    }
    pieces.push(frame);
    if (pieces.length < expected) return;
    const text = pieces.join('');
    expected = 0;
    pieces = [];
    deliver(parseObject(text));
  };
}
