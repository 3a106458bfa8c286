import { completionPercent } from './completionPercent';

test.each([[0, 5, 40], [2, 5, 64], [5, 5, 100], [6, 5, 100], [0, 0, 40], [3, 0, 40]])('%d of %d fill %d percent', (completed, total_progress, share) => {
  expect(completionPercent({ completed, total_progress })).toBe(share);
});
