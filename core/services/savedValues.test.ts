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
