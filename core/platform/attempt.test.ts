import { attempt } from './attempt';
import { ErrorReporter } from './errorReporter';

test('waits for the task, and reports an error instead of throwing it', async () => {
  const notify = jest.spyOn(ErrorReporter, 'notify').mockImplementation(() => undefined);
  const finish = jest.fn();
  await attempt(() => new Promise((resolve) => setTimeout(resolve, 1)).then(finish));
  expect(finish).toHaveBeenCalledTimes(1);

  const failure = new Error('No connection');
  await attempt(() => Promise.reject(failure));
  await attempt(() => {
    throw failure;
  });
  expect(notify.mock.calls).toEqual([[failure], [failure]]);
});
