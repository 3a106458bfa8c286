import { latestContext } from 'expo-updates';

import { checkForUpdate, runtimeVersion } from './updates';

jest.mock('expo-constants', () => ({ expoConfig: { runtimeVersion: '40.0.0' } }));
jest.mock('expo-updates', () => ({
  isEnabled: true,
  latestContext: { restartCount: 0 },
  checkForUpdateAsync: async () => ({ isAvailable: true }),
}));

test('a build without over-the-air updates uses the version from its configuration', () => {
  expect(runtimeVersion).toBe('40.0.0');
});

test('checks for updates at the start, but not after a restart of the code', async () => {
  expect(await checkForUpdate()).toBe(true);
  latestContext.restartCount = 1;
  expect(await checkForUpdate()).toBe(false);
});
