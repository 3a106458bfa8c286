import { toggle } from './toggle';

/**
 * A fake service. As in the real one, each request changes the state from off to on, or from on to off. `refused` contains
 * the numbers of the requests that the service refuses: 1 is the first request.
 */
function service(refused: readonly number[]) {
  const state = { isOn: false, requests: 0, running: 0, maxRunning: 0 };
  const send = async () => {
    state.requests += 1;
    const number = state.requests;
    state.running += 1;
    state.maxRunning = Math.max(state.maxRunning, state.running);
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
])(
  'after $presses quick presses with refused requests $refused, the state is $ends',
  async ({ presses, refused, ends, requests }) => {
    const { state, send } = service(refused);
    let shown = false;
    const results = Array.from({ length: presses }, () =>
      toggle('7', { isOn: shown, show: (isOn) => (shown = isOn), send, fetchState: async () => state.isOn }),
    );
    expect(shown).toBe(presses % 2 === 1);
    expect(await results[0]).toBe(ends);
    expect({ shown, ...state }).toMatchObject({ shown: ends, isOn: ends, requests, maxRunning: 1 });
  },
);

test.each([
  { name: 'the service made the change', state: true, shown: true },
  { name: "the service didn't make the change", state: false, shown: false },
  { name: "the state can't be loaded", state: undefined, shown: false },
])('after a lost response, if $name, the state is $shown', async ({ state, shown }) => {
  const show = jest.fn();
  expect(await toggle('7', { isOn: false, show, send: async () => false, fetchState: async () => state })).toBe(shown);
  expect(show.mock.calls).toEqual([[true], [shown]]);
});
