/** A process that `build.ts` starts: draws the files that it receives as messages. */
import './catalogue';
import { draw } from './kit/draw';

const answer = async (file: string, mark?: string) => {
  try {
    process.send?.({ file, mark: await draw(file, mark) });
  } catch (error) {
    process.send?.({ file, error: String(error) });
  }
};

process.on('message', ({ file, mark }: { file: string; mark?: string }) => void answer(file, mark));
