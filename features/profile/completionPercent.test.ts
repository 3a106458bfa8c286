import { completionPercent } from './completionPercent';

test.each([
  [0, 5, 40],
  [2, 5, 64],
  [5, 5, 100],
  [6, 5, 100],
  [0, 0, 40],
  [3, 0, 40],
])('a profile with %d of %d tasks done is %d percent complete', (completed, total_progress, share) => {
  expect(completionPercent({ completed, total_progress })).toBe(share);
});
