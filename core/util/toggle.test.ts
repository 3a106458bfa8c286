import { createToggle } from './toggle';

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
    if (refused.includes(number)) return 'refused';
    state.isOn = !state.isOn;
    return 'accepted';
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
    const toggle = createToggle();
    let shown = false;
    const results = Array.from({ length: presses }, () =>
      toggle('7', { isOn: shown, wanted: !shown, show: (isOn) => (shown = isOn), send, fetchState: async () => state.isOn }),
    );
    expect(shown).toBe(presses % 2 === 1);
    expect(await Promise.all(results)).toEqual(results.map(() => refused.length === 0));
    expect({ shown, ...state }).toMatchObject({ shown: ends, isOn: ends, requests, maxRunning: 1 });
  },
);

test.each([
  { name: 'the service made the change', arrives: true, checks: [true], first: true, last: false, posts: 2 },
  { name: "the service didn't make the change", arrives: false, checks: [true], first: false, last: true, posts: 2 },
  {
    name: 'the service made the change, but its state can only be loaded later',
    arrives: true,
    checks: [false, true],
    first: false,
    last: true,
    posts: 1,
  },
  {
    name: "the service didn't make the change, and its state can only be loaded later",
    arrives: false,
    checks: [false, true],
    first: false,
    last: true,
    posts: 2,
  },
  {
    name: "the service made the change, but its state can't be loaded at all",
    arrives: true,
    checks: [false, false],
    first: false,
    last: false,
    posts: 1,
  },
])(
  'if $name, a press with a lost response shows $first, and the next press shows $last',
  async ({ arrives, checks, first, last, posts }) => {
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
          return sent > 1 ? 'accepted' : 'none';
        },
        fetchState: async () => (checks.shift() ? isOn : undefined),
      });
    expect(await press()).toBe(first);
    expect(shown).toBe(first);
    expect(resetOptimistic).toHaveBeenCalledTimes(checks.length);
    await press();
    expect({ shown, sent }).toEqual({ shown: last, sent: posts });
  },
);
