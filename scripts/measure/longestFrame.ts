import type { JSHandle, Page } from '@playwright/test';

import type { HeavyScreen } from './heavyScreens';

/** The browser's CPU is slowed down by this factor, because members' phones are slower than the measuring machine. */
export const CPU_SLOWDOWN = 4;
const STEP_PX = 80;
const STEPS = 200;
/**
 * Number of frames to wait before the scrolling begins. Without them, the measurement would include the time in which the
 * browser loads the script that scrolls.
 */
const WARM_UP_FRAMES = 3;

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  ts: number;
  /** The CPU time of the task in microseconds. It doesn't include the time that the task had to wait on a busy machine. */
  tdur?: number;
}

/** Returns the scrollable element at the middle of the window. Returns null while its content is too short to scroll. */
const findList = () => {
  let element = document.elementFromPoint(window.innerWidth / 2, window.innerHeight / 2);
  const scrolls = (one: Element) =>
    one.scrollHeight > one.clientHeight + 1 && /auto|scroll/.test(getComputedStyle(one).overflowY);
  while (element && !scrolls(element)) element = element.parentElement;
  return element;
};

/** Returns the horizontal list inside the element with this test id. Returns null while the list is too short to scroll. */
const findStrip = (id: string) => {
  const all = document.querySelectorAll(`[data-testid="${id}"] *`);
  return (
    [...all].find((one) => one.scrollWidth > one.clientWidth + 1 && /auto|scroll/.test(getComputedStyle(one).overflowX)) ?? null
  );
};

/**
 * Returns how long the slowest frame took, in milliseconds, on a CPU that is slowed down by `CPU_SLOWDOWN`.
 *
 * In each frame, the list scrolls by `STEP_PX`, or one letter is typed into a text field. At the end of the list, the
 * scrolling changes its direction. If the browser is still busy with another task, the frame has to wait until this task
 * ends. So the time of the task before each frame is included.
 */
export async function longestFrame(page: Page, { typedIn, strip }: Pick<HeavyScreen, 'typedIn' | 'strip'>): Promise<number> {
  const target: JSHandle<Element | null> = typedIn
    ? await page.getByLabel(typedIn).evaluateHandle((element) => element)
    : await (strip ? page.waitForFunction(findStrip, strip) : page.waitForFunction(findList));
  // The screen renders its first rows, and the others a little later. Wait for them, because only the scrolling is measured.
  await page.waitForTimeout(1000);
  const devtools = await page.context().newCDPSession(page);
  // Free the memory that isn't used any more. The browser might otherwise do this during the measurement.
  await devtools.send('HeapProfiler.collectGarbage');
  const events: TraceEvent[] = [];
  devtools.on('Tracing.dataCollected', ({ value }) => events.push(...(value as unknown as TraceEvent[])));
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: CPU_SLOWDOWN });
  await devtools.send('Tracing.start', {
    transferMode: 'ReportEvents',
    traceConfig: { includedCategories: ['devtools.timeline', 'disabled-by-default-devtools.timeline'] },
  });
  await target.evaluate(
    async (element, { step, steps, warmUpFrames, isStrip }) => {
      // React ignores a value that is set through the element's own `value` property. So use the setter of the prototype.
      const { set } = Object.getOwnPropertyDescriptor(HTMLTextAreaElement.prototype, 'value') ?? {};
      const type = (into: HTMLTextAreaElement) => {
        set?.call(into, `${into.value}a`);
        into.dispatchEvent(new Event('input', { bubbles: true }));
      };
      const frame = () => new Promise(requestAnimationFrame);
      for (let count = 0; count < warmUpFrames; count += 1) await frame();
      let offset = step;
      for (let count = 0; count < steps; count += 1) {
        const side = isStrip ? 'scrollLeft' : 'scrollTop';
        const before = element?.[side];
        if (element instanceof HTMLTextAreaElement) type(element);
        else element?.scrollBy(isStrip ? offset : 0, isStrip ? 0 : offset);
        if (element?.[side] === before) offset = -offset;
        if (element && isStrip && count % 20 === 0) {
          const { top, height } = element.getBoundingClientRect();
          document
            .elementFromPoint(window.innerWidth / 2, top + height / 2)
            ?.closest('button')
            ?.click();
        }
        await frame();
      }
    },
    { step: STEP_PX, steps: STEPS, warmUpFrames: WARM_UP_FRAMES, isStrip: !!strip },
  );
  const isTraceComplete = new Promise((resolve) => devtools.once('Tracing.tracingComplete', resolve));
  await devtools.send('Tracing.end');
  await isTraceComplete;

  const isFrame = ({ name }: TraceEvent) => name === 'FireAnimationFrame';
  const thread = events.find(isFrame);
  const onThread = events.filter(({ pid, tid }) => pid === thread?.pid && tid === thread.tid);
  const tasks = onThread.filter(({ name }) => name === 'RunTask').sort((one, other) => one.ts - other.ts);
  const frameTasks = onThread.filter(isFrame).map(({ ts }) => tasks.findLastIndex((task) => task.ts <= ts));
  if (frameTasks.length < STEPS)
    throw new Error(`The browser has reported only ${frameTasks.length} of ${STEPS} frames. Run the measurement again.`);
  const cpuTime = (index: number) => (tasks[index]?.tdur ?? 0) / 1000;
  return Math.max(...frameTasks.slice(2 * WARM_UP_FRAMES).map((index) => cpuTime(index - 1) + cpuTime(index)));
}
