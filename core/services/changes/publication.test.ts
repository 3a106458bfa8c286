import type { Endpoint } from '@/core/api/endpoint';
import { memberSwitched } from '@/core/store/memberSwitched';
import { publicationDispatcher } from '@/core/store/publication';
import type { PublicationForm } from '@/core/store/publication';
import { appStore } from '@/core/store/store';

import { onOwnChange } from './ownChanges';
import { publish } from './publication';

/** A fake service. Each test decides when the service responds. */
function setUp() {
  const responses: ((code: number) => void)[] = [];
  const send: Endpoint<object, unknown> = () =>
    new Promise((resolve) => {
      responses.push((code) => resolve({ data: { code, result: {} } }));
    });
  const form = (description: string): PublicationForm => ({ route: 'FeedPostScreen', params: { description } });
  return {
    start: (text: string) => publish(form(text), send, {}),
    respond: (code: number) => responses.shift()?.(code),
    shown: () => {
      const publication = appStore.getState().publication.at(-1);
      return publication && [publication.status, publication.form.params];
    },
    /** Removes the latest post from the progress bar. The app does this after a success, or when a failed draft is opened. */
    finishLatest: () => {
      const publication = appStore.getState().publication.at(-1);
      if (publication) appStore.dispatch(publicationDispatcher.endPublication(publication.form));
    },
  };
}

beforeEach(() => appStore.dispatch(memberSwitched({ id_user: '812' })));

test('shows the status of a post, and calls the listeners after the service has accepted it', async () => {
  const { start, respond, shown } = setUp();
  const published = jest.fn();
  const stop = onOwnChange(published);

  const first = start('satu');
  expect(shown()).toEqual(['running', { description: 'satu' }]);
  respond(400);
  expect(await first).toBe(false);
  expect(shown()).toEqual(['failed', { description: 'satu' }]);
  expect(published).not.toHaveBeenCalled();

  const second = start('dua');
  respond(200);
  expect(await second).toBe(true);
  expect(shown()).toEqual(['succeeded', { description: 'dua' }]);
  expect(published).toHaveBeenCalledTimes(1);
  stop();
});

test('shows each failed draft again after the progress bar has finished with a later post', async () => {
  const { start, respond, shown, finishLatest } = setUp();
  const all = [start('satu'), start('dua')];
  respond(500);
  respond(500);
  await Promise.all(all);
  const third = start('tiga');
  expect(shown()).toEqual(['running', { description: 'tiga' }]);
  respond(200);
  await third;
  expect(shown()).toEqual(['succeeded', { description: 'tiga' }]);
  finishLatest();
  expect(shown()).toEqual(['failed', { description: 'dua' }]);
  finishLatest();
  expect(shown()).toEqual(['failed', { description: 'satu' }]);
  finishLatest();
  expect(shown()).toBeUndefined();
});

test('does not show a failed post to the next member', async () => {
  const { start, respond, shown } = setUp();
  const publication = start('rahasia');
  appStore.dispatch(memberSwitched({ id_user: '813' }));
  respond(500);
  await publication;
  expect(shown()).toBeUndefined();
});
