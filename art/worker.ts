/** One of the processes that `build.ts` starts: draws what it is sent. */
import './catalogue';
import { draw } from './kit/work';

process.on('message', async ({ file, mark }: { file: string; mark?: string }) => {
  try {
    process.send?.({ file, mark: await draw(file, mark) });
  } catch (error) {
    process.send?.({ file, error: String(error) });
  }
});
