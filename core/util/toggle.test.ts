import { createToggle } from './toggle';

/** A service that takes every request as "the other way round", and refuses the given ones. */
function service(refused: readonly number[]) {
  const state = { isOn: false, requests: 0, most: 0, running: 0 };
  const send = async () => {
    state.requests += 1;
    const number = state.requests;
    state.running += 1;
    state.most = Math.max(state.most, state.running);
    await new Promise((resolve) => setTimeout(resolve, 1));
    state.running -= 1;
    if (refused.includes(number)) return false;
    state.isOn = !state.isOn;
    return true;
  };
  return { state, send };
}

test.each([
  { presses: 1, refused: [], ends: true, requests: 1 },
  { presses: 2, refused: [], ends: false, requests: 2 },
  { presses: 3, refused: [], ends: true, requests: 1 },
  { presses: 1, refused: [1], ends: false, requests: 1 },
  { presses: 2, refused: [1], ends: false, requests: 1 },
  { presses: 2, refused: [2], ends: true, requests: 2 },
])('$presses quick presses, refused: $refused', async ({ presses, refused, ends, requests }) => {
  const { state, send } = service(refused);
  const toggle = createToggle();
  let shown = false;
  const results = Array.from({ length: presses }, () =>
    toggle('7', { isOn: shown, wanted: !shown, show: (isOn) => (shown = isOn), send, fetchState: async () => state.isOn }),
  );
  expect(shown).toBe(presses % 2 === 1);
  expect(await Promise.all(results)).toEqual(results.map(() => refused.length === 0));
  expect({ shown, ...state }).toMatchObject({ shown: ends, isOn: ends, requests, most: 1 });
});

test.each([
  { name: 'has arrived', arrives: true, looks: [true], first: true, last: false, posts: 2 },
  { name: "hasn't arrived", arrives: false, looks: [true], first: false, last: true, posts: 2 },
  { name: 'has arrived, and nobody can tell', arrives: true, looks: [false, true], first: false, last: true, posts: 1 },
  { name: "hasn't arrived, and nobody can tell", arrives: false, looks: [false, true], first: false, last: true, posts: 2 },
  { name: 'has arrived, and nobody can tell even later', arrives: true, looks: [false, false], first: false, last: false, posts: 1 },
])('a press whose answer is lost $name, and the next one', async ({ arrives, looks, first, last, posts }) => {
  let isOn = false;
  let sent = 0;
  let shown = false;
  const resetOptimistic = jest.fn();
  const toggle = createToggle();
  const press = () =>
    toggle('7', {
      isOn: shown,
      wanted: !shown,
      show: (on) => (shown = on),
      resetOptimistic,
      send: async () => {
        sent += 1;
        if (sent > 1 || arrives) isOn = !isOn;
        return sent > 1 ? true : undefined;
      },
      fetchState: async () => (looks.shift() ? isOn : undefined),
    });
  expect(await press()).toBe(first);
  expect(shown).toBe(first);
  expect(resetOptimistic).toHaveBeenCalledTimes(looks.length);
  await press();
  expect({ shown, sent }).toEqual({ shown: last, sent: posts });
});
