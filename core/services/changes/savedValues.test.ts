import { readJourney } from '@/core/api/records/journey';
import { readPerformanceSchedules } from '@/core/api/records/performanceSchedule';

import { switchMember } from '../switchMember';

import { createSavedValues } from './savedValues';

const receiveConcert = () => readPerformanceSchedules([{ id_schedule: 7 }])[0];

const accepted = Promise.resolve(true);

beforeEach(() => {
  let time = 0;
  jest.spyOn(Date, 'now').mockImplementation(() => (time += 1));
});

test.each([
  ['work', () => readJourney({ id_journey: 7 })],
  ['concert', receiveConcert],
])('a form for a %s starts with the saved values until a newer record arrives', async (_kind, receive) => {
  const saved = createSavedValues<{ title: string }>();
  const initialOf = (record: ReturnType<typeof receive>) => saved.newerThan(record?.receivedAt, '7');
  const old = receive();
  expect(initialOf(old)).toBeUndefined();
  await saved.keep('7', { title: 'first' }, accepted);
  // This record is received after "first" was saved, but before "second" is saved.
  const outdated = receive();
  expect(initialOf(outdated)).toBeUndefined();
  await saved.keep('7', { title: 'second' }, accepted);
  expect([old, outdated].map(initialOf)).toEqual([{ title: 'second' }, { title: 'second' }]);
  expect(initialOf(receive())).toBeUndefined();

  await switchMember();
  expect(initialOf(old)).toBeUndefined();
});

test('a form that is opened again while it is being saved starts with the new values', async () => {
  const saved = createSavedValues<{ title: string }>();
  const initialOf = (record = receiveConcert()) => saved.newerThan(record?.receivedAt, '7');
  const old = receiveConcert();
  const failed = saved.keep('7', { title: 'refused' }, Promise.resolve(false));
  expect(initialOf(old)).toEqual({ title: 'refused' });
  await failed;
  expect(initialOf(old)).toBeUndefined();

  let end: (isSaved: boolean) => void = () => undefined;
  const first = saved.keep('7', { title: 'first' }, accepted);
  const second = saved.keep('7', { title: 'second' }, new Promise((resolve) => (end = resolve)));
  await first;
  // The list was loaded again after the first change, so it doesn't contain the second one.
  expect(initialOf()).toEqual({ title: 'second' });
  end(true);
  await second;
  expect(initialOf(old)).toEqual({ title: 'second' });
  expect(initialOf()).toBeUndefined();
});

test('a form that loads its record itself waits until all changes of this record were saved or refused', async () => {
  const saved = createSavedValues<{ title: string }>();
  const ends: (() => void)[] = [];
  for (const id of ['7', '7', '8'])
    void saved.keep(id, { title: 'new' }, new Promise((resolve) => ends.push(() => resolve(false))));
  const onSaved = jest.fn();
  const waiting = saved.whenSaved('7').then(onSaved);
  ends[0]?.();
  await new Promise(setImmediate);
  expect(onSaved).not.toHaveBeenCalled();
  ends[1]?.();
  await waiting;
});
