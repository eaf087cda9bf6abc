import type { Page } from '@playwright/test';
import { type Measure, median } from './measure';
import { slowDown } from './phone';

const ROUNDS = 5;
const value = { key: 'value1', name: 'Own it' };
const reason = 'staying until the last box of the move was unpacked';

/** Waits for the celebration. `measured` resolves to the time from the end of the next touch to its first frame. */
const celebration = (page: Page) =>
  page.evaluateHandle(() => {
    const measured = new Promise<number>((resolve) => {
      document.addEventListener(
        'mouseup',
        ({ timeStamp }) => {
          new MutationObserver((_, seen) => {
            const statuses = [...document.querySelectorAll('[role=status]')];
            if (!statuses.some(({ textContent }) => /^Sen[dt]/.test(textContent ?? ''))) return;
            seen.disconnect();
            requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - timeStamp)));
          }).observe(document, { childList: true, subtree: true });
        },
        { capture: true, once: true },
      );
    });
    return { measured };
  });

/**
 * Measures the time from the end of the slide that sends coins to the first frame of the celebration, with a phone's
 * CPU.
 */
export const giving: Measure = async ({ browser, server }) => {
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
    const visit = { data: `demo--giving-${round}`, as: 'employee@demo.test', scene: 'powerup3coins' };
    await page.goto(`${server}/?${new URLSearchParams({ ...visit, props: JSON.stringify({ arrHashTag: [value] }) })}`);
    await page.getByPlaceholder('Name of Recipient').fill('ploy');
    await page.getByRole('button', { name: 'Ploy Wongsakul' }).filter({ visible: true }).click();
    await page.getByPlaceholder('helping with...').fill(reason);
    await page.getByText(value.name).filter({ visible: true }).click();
    const track = await page.getByRole('slider', { name: 'Slide to confirm' }).boundingBox();
    if (!track) throw new Error('Nothing to slide');
    await slowDown(page);
    const y = track.y + track.height / 2;
    await page.mouse.move(track.x + 20, y);
    await page.mouse.down();
    await page.mouse.move(track.x + track.width - 5, y, { steps: 10 });
    await page.waitForTimeout(500);
    const waiting = await celebration(page);
    await page.mouse.up();
    times.push(await waiting.evaluate(({ measured }) => measured));
    await page.close();
  }
  return [{ what: 'End of the slide to the send overlay', value: median(times), unit: 'ms', limit: 100 }];
};
