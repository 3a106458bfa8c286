import { runtimeVersion } from './updates';

jest.mock('expo-constants', () => ({ expoConfig: { runtimeVersion: '40.0.0' } }));

test('a build without over-the-air updates uses the version from its configuration', () => {
  expect(runtimeVersion).toBe('40.0.0');
});
