import { hasPaidMembership, readPremiumUserInfo } from './premiumUserInfo';

test.each([
  [{ account_type: 'Premium', package_type: 'Pro' }, true],
  [{ package_type: 'Maestro' }, true],
  [{ account_type: 'free' }, false],
  [{ account_type: 'user' }, false],
  [{}, false],
])('reads from %j whether a member has a paid membership', (membership, hasPaid) => {
  expect(hasPaidMembership(readPremiumUserInfo(membership))).toBe(hasPaid);
});
