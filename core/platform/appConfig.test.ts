import type * as Config from './appConfig';

const CHANNELS = JSON.stringify({
  stagingprod: { apiUrl: 'https://staging.id', webUrl: 'https://velumo.id/' },
  prod: { apiUrl: 'https://api.id/', amplitudeKey: 'real' },
});

/** Returns the configuration of a build for the given release channel. */
function configOf(releaseChannel: string | null, environment: Record<string, string>): typeof Config {
  let config: typeof Config | undefined;
  const before = process.env;
  process.env = { ...before, ...environment };
  jest.isolateModules(() => {
    jest.doMock('./releaseChannel', () => ({ releaseChannel }));
    config = jest.requireActual<typeof Config>('./appConfig');
  });
  process.env = before;
  if (!config) throw new Error('Not loaded');
  return config;
}

test('without settings, the local service is used for everything', () => {
  const { AppConfig, isDevelopment, localService } = configOf(null, {});
  expect(localService).toBe('http://127.0.0.1:4000/');
  expect(AppConfig).toMatchObject({ apiUrl: localService, realtimeUrl: localService, webUrl: 'http://127.0.0.1:4000' });
  expect(isDevelopment).toBe(true);
});

test('with a URL for the web API, the local service is not used at all', () => {
  const { AppConfig, localService } = configOf(null, { EXPO_PUBLIC_API_URL: 'https://api.id' });
  expect(localService).toBeNull();
  expect(AppConfig).toMatchObject({ apiUrl: 'https://api.id/', apiKey: '', chatUrl: '' });
});

test('each release channel uses its own settings, and the common value for missing ones', () => {
  const environment = { EXPO_PUBLIC_CHANNELS: CHANNELS, EXPO_PUBLIC_AMPLITUDE_KEY: 'trial', EXPO_PUBLIC_API_KEY: 'key' };
  const staging = configOf('stagingprod', environment);
  expect(staging.AppConfig).toMatchObject({
    apiUrl: 'https://staging.id/',
    webUrl: 'https://velumo.id',
    amplitudeKey: 'trial',
    apiKey: 'key',
    realtimeUrl: '',
  });
  expect([staging.isDevelopment, staging.localService]).toEqual([false, null]);
  expect(configOf('prod', environment).AppConfig.amplitudeKey).toBe('real');
  expect(configOf('stagingdev', environment).isDevelopment).toBe(true);
});
