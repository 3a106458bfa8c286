import { referralTerms, referralTexts } from './referralTerms';

test.each([
  [new Date(2021, 1, 28, 23, 59), 10, 'Dapatkan hadiah menarik tiap mengajak temanmu!'],
  [new Date(2021, 2, 1), 8, 'Ajak temanmu bergabung di Velumo dan dapatkan hadiahnya'],
])('on %s, there are %i terms under the heading "%s"', (now, rows, heading) => {
  jest.useFakeTimers({ now });
  expect([referralTerms().length, referralTexts().heading]).toEqual([rows, heading]);
  jest.useRealTimers();
});
