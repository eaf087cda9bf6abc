import { SendAs } from '#/questions/page/SendAs';
import { useWriting } from '#/shared/writing/useWriting';
import type { Writing } from '#/shared/writing/Writing';

interface Props {
  writing: Writing;
  color: string;
  on: string;
}

/** Whether the reader learns who wrote a text. */
export const SendWritingAs = ({ writing, ...look }: Props) => (
  <SendAs {...look} isOn={useWriting(writing, ({ isOn }) => isOn)} onChange={(isOn) => writing.signAs(isOn)} />
);
