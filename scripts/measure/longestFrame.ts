import type { JSHandle, Page } from '@playwright/test';

/** A member's phone is slower than this machine. */
export const CPU_SLOWDOWN = 4;
const STEP = 80;
const STEPS = 200;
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

/** What moves under a thumb in the middle of the window; null while nothing there is long enough. */
const findList = () => {
  let element = document.elementFromPoint(window.innerWidth / 2, window.innerHeight / 2);
  const scrolls = (one: Element) => one.scrollHeight > one.clientHeight + 1 && /auto|scroll/.test(getComputedStyle(one).overflowY);
  while (element && !scrolls(element)) element = element.parentElement;
  return element;
};

const findStrip = (id: string) => {
  const all = document.querySelectorAll(`[data-testid="${id}"] *`);
  return [...all].find((one) => one.scrollWidth > one.clientWidth + 1 && /auto|scroll/.test(getComputedStyle(one).overflowX)) ?? null;
};

interface Moved {
  typedIn?: string;
  strip?: string;
}

/**
 * Scrolls on by 80 px a frame, and back from the end, or types a letter a frame into a field, on a processor slowed four
 * times. Gives the milliseconds by which the latest frame was held up: by the task before it, which nothing interrupts,
 * and by its own.
 */
export async function longestFrame(page: Page, { typedIn, strip }: Moved): Promise<number> {
  const moved: JSHandle<Element | null> = typedIn
    ? await page.getByLabel(typedIn).evaluateHandle((element) => element)
    : await (strip ? page.waitForFunction(findStrip, strip) : page.waitForFunction(findList));
  // What follows the first rows is no part of the scrolling.
  await page.waitForTimeout(1000);
  const devtools = await page.context().newCDPSession(page);
  // What the preparation has left would be cleared away at any moment.
  await devtools.send('HeapProfiler.collectGarbage');
  const events: TraceEvent[] = [];
  devtools.on('Tracing.dataCollected', ({ value }) => events.push(...(value as unknown as TraceEvent[])));
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: CPU_SLOWDOWN });
  await devtools.send('Tracing.start', {
    transferMode: 'ReportEvents',
    traceConfig: { includedCategories: ['devtools.timeline', 'disabled-by-default-devtools.timeline'] },
  });
  await moved.evaluate(
    async (element, { step, steps, lead, isStrip }) => {
      // React only hears of a value that is set behind its back.
      const { set } = Object.getOwnPropertyDescriptor(HTMLTextAreaElement.prototype, 'value') ?? {};
      const type = (into: HTMLTextAreaElement) => {
        set?.call(into, `${into.value}a`);
        into.dispatchEvent(new Event('input', { bubbles: true }));
      };
      const frame = () => new Promise(requestAnimationFrame);
      for (let count = 0; count < lead; count += 1) await frame();
      let offset = step;
      for (let count = 0; count < steps; count += 1) {
        const side = isStrip ? 'scrollLeft' : 'scrollTop';
        const before = element?.[side];
        if (element instanceof HTMLTextAreaElement) type(element);
        else element?.scrollBy(isStrip ? offset : 0, isStrip ? 0 : offset);
        if (element?.[side] === before) offset = -offset;
        if (element && isStrip && count % 20 === 0) {
          const { top, height } = element.getBoundingClientRect();
          document.elementFromPoint(window.innerWidth / 2, top + height / 2)?.closest('button')?.click();
        }
        await frame();
      }
    },
    { step: STEP, steps: STEPS, lead: LEAD, isStrip: !!strip },
  );
  const isWhole = new Promise((resolve) => devtools.once('Tracing.tracingComplete', resolve));
  await devtools.send('Tracing.end');
  await isWhole;

  const isFrame = ({ name }: TraceEvent) => name === 'FireAnimationFrame';
  const thread = events.find(isFrame);
  const onThread = events.filter(({ pid, tid }) => pid === thread?.pid && tid === thread.tid);
  const tasks = onThread.filter(({ name }) => name === 'RunTask').sort((one, other) => one.ts - other.ts);
  const drawn = onThread.filter(isFrame).map(({ ts }) => tasks.findLastIndex((task) => task.ts <= ts));
  if (drawn.length < STEPS) throw new Error('The browser has not told its frames');
  const worked = (index: number) => (tasks[index]?.tdur ?? 0) / 1000;
  return Math.max(...drawn.slice(2 * LEAD).map((index) => worked(index - 1) + worked(index)));
}
