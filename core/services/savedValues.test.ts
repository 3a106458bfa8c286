import { readJourney } from '@/core/api/records/journey';
import { readPerformanceSchedules } from '@/core/api/records/performanceSchedule';

import { createSavedValues } from './savedValues';
import { switchMember } from './switchMember';

const receiveConcert = () => readPerformanceSchedules([{ id_schedule: 7 }])[0];

test.each([
  ['work', () => readJourney({ id_journey: 7 })],
  ['copy of a work', () => ({ ...readJourney({ id_journey: 7 }) })],
  ['concert', receiveConcert],
])('a form for a %s starts with the saved values until a newer record arrives', async (_kind, receive) => {
  const saved = createSavedValues<{ title: string }>();
  const old = receive();
  expect(saved.newerThan(old)).toBeUndefined();
  saved.set('7', { title: 'first' });
  // This record is received after "first" was saved, but before "second" is saved.
  const outdated = receive();
  expect(saved.newerThan(outdated)).toBeUndefined();
  saved.set('7', { title: 'second' });
  expect([old, outdated].map(saved.newerThan)).toEqual([{ title: 'second' }, { title: 'second' }]);
  expect(saved.newerThan(receive())).toBeUndefined();

  await switchMember();
  expect(saved.newerThan(old)).toBeUndefined();
});

test('a form that is opened again while it is being saved starts with the new values', async () => {
  const saved = createSavedValues<{ title: string }>();
  const old = receiveConcert();
  const failed = saved.setWhileSaving('7', { title: 'refused' }, Promise.resolve(false));
  expect(saved.newerThan(old)).toEqual({ title: 'refused' });
  await failed;
  expect(saved.newerThan(old)).toBeUndefined();

  let end: (isSaved: boolean) => void = () => undefined;
  const first = saved.setWhileSaving('7', { title: 'first' }, Promise.resolve(true));
  const second = saved.setWhileSaving('7', { title: 'second' }, new Promise((resolve) => (end = resolve)));
  await first;
  // The list was loaded again after the first change, so it doesn't contain the second one.
  expect(saved.newerThan(receiveConcert())).toEqual({ title: 'second' });
  end(true);
  await second;
  expect(saved.newerThan(old)).toEqual({ title: 'second' });
  expect(saved.newerThan(receiveConcert())).toBeUndefined();
});
