import type { Locator, Page } from '@playwright/test';

const SLOWED = 4;
const STEP = 80;
const STEPS = 80;
/** Until the script that scrolls has been taken in. */
const LEAD = 3;

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  ts: number;
  /** What the thread itself worked, in millionths of a second: waiting for a busy machine isn't in it. */
  tdur?: number;
}

/**
 * Scrolls a list on by 80 px a frame, on a processor slowed four times, and gives the milliseconds by which the latest
 * frame was held up: by the task before it, which nothing interrupts, and by its own.
 */
export async function longestFrame(page: Page, list: Locator): Promise<number> {
  const devtools = await page.context().newCDPSession(page);
  const events: TraceEvent[] = [];
  devtools.on('Tracing.dataCollected', ({ value }) => events.push(...(value as unknown as TraceEvent[])));
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  await devtools.send('Tracing.start', {
    transferMode: 'ReportEvents',
    traceConfig: { includedCategories: ['devtools.timeline', 'disabled-by-default-devtools.timeline'] },
  });
  const way = await list.evaluate(
    async (element, { step, steps, lead }) => {
      const frame = () => new Promise(requestAnimationFrame);
      for (let count = 0; count < lead; count += 1) await frame();
      const from = element.scrollTop;
      for (let count = 0; count < steps; count += 1) {
        element.scrollTop += step;
        await frame();
      }
      return element.scrollTop - from;
    },
    { step: STEP, steps: STEPS, lead: LEAD },
  );
  const isWhole = new Promise((resolve) => devtools.once('Tracing.tracingComplete', resolve));
  await devtools.send('Tracing.end');
  await isWhole;
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await devtools.detach();
  // At its end it would draw nothing more, and prove nothing.
  if (way < (STEP * STEPS) / 3) return Infinity;

  const isFrame = ({ name }: TraceEvent) => name === 'FireAnimationFrame';
  const thread = events.find(isFrame);
  const onThread = events.filter(({ pid, tid }) => pid === thread?.pid && tid === thread.tid);
  const tasks = onThread.filter(({ name }) => name === 'RunTask').sort((one, other) => one.ts - other.ts);
  const drawn = onThread.filter(isFrame).map(({ ts }) => tasks.findLastIndex((task) => task.ts <= ts));
  if (drawn.length < STEPS) throw new Error('The browser has not told its frames');
  const worked = (index: number) => (tasks[index]?.tdur ?? 0) / 1000;
  return Math.max(...drawn.slice(2 * LEAD).map((index) => worked(index - 1) + worked(index)));
}
