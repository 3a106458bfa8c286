import { latestContext } from 'expo-updates';

import { fetchUpdate, runtimeVersion } from './updates';

jest.mock('expo-constants', () => ({ expoConfig: { runtimeVersion: '40.0.0' } }));
jest.mock('expo-updates', () => ({
  isEnabled: true,
  latestContext: { restartCount: 0 },
  checkForUpdateAsync: async () => ({ isAvailable: true }),
  fetchUpdateAsync: async () => undefined,
}));

test('a build without over-the-air updates uses the version from its configuration', () => {
  expect(runtimeVersion).toBe('40.0.0');
});

test('downloads an update at the start, but not after a restart of the code', async () => {
  expect(await fetchUpdate()).toBe(true);
  latestContext.restartCount = 1;
  expect(await fetchUpdate()).toBe(false);
});
