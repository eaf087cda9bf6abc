import { SendAs as SendAsSwitch } from '#/questions/page/SendAs';
import { useWriting } from '../writing/useWriting';
import type { Writing } from '../writing/Writing';

interface Props {
  writing: Writing;
  color: string;
  on: string;
}

/** Whether the reader learns who wrote a text. */
export const SendAs = ({ writing, ...look }: Props) => (
  <SendAsSwitch {...look} isOn={useWriting(writing, ({ isOn }) => isOn)} onChange={(isOn) => writing.signAs(isOn)} />
);
