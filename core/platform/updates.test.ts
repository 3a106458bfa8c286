import { runtimeVersion } from './updates';

jest.mock('expo-constants', () => ({ expoConfig: { runtimeVersion: '40.0.0' } }));

test('a build without updates over the air has the version that it was built with', () => {
  expect(runtimeVersion).toBe('40.0.0');
});
