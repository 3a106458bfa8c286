import { buildSettings } from './buildSettings';

const API = 'https://api.id/';
const PROD = JSON.stringify({ prod: { apiUrl: API } });

const environmentOf = (settings: object): NodeJS.ProcessEnv => ({ NODE_ENV: 'production', ...settings });

test.each([
  [{ EXPO_PUBLIC_API_URL: 'https://first.id/' }, { EXPO_PUBLIC_API_URL: 'https://second.id/' }, false],
  [{ VELUMO_CHANNEL: 'prod' }, {}, false],
  [{ EXPO_PUBLIC_LOCAL_SERVICE: API }, {}, false],
  [{ EXPO_PUBLIC_API_URL: API, VELUMO_CHANNEL: 'prod' }, { VELUMO_CHANNEL: 'prod', EXPO_PUBLIC_API_URL: API }, true],
  [{ VELUMO_ENTRY: 'gallery/index.ts', PORT: '4001' }, {}, true],
])('files that were built with the settings %j can be reused for %j: %s', (one, other, isSame) => {
  expect(buildSettings(environmentOf(one)) === buildSettings(environmentOf(other))).toBe(isSame);
});

function configure(settings: object): void {
  const environment = jest.replaceProperty(process, 'env', environmentOf(settings));
  try {
    jest.isolateModules(() => jest.requireActual('../app.config'));
  } finally {
    environment.restore();
  }
}

test.each([
  [{ VELUMO_CHANNEL: 'production', EXPO_PUBLIC_API_URL: API }, 'VELUMO_CHANNEL names'],
  [{ EXPO_PUBLIC_CHANNELS: '{"production": {}}', EXPO_PUBLIC_API_URL: API }, 'EXPO_PUBLIC_CHANNELS names'],
  [{ EXPO_PUBLIC_CHANNELS: '{prod: {}}', EXPO_PUBLIC_API_URL: API }, 'EXPO_PUBLIC_CHANNELS has to be JSON'],
  [{ VELUMO_CHANNEL: 'prod' }, '"prod" has no API URL'],
  [{ VELUMO_CHANNEL: 'stagingprod', EXPO_PUBLIC_CHANNELS: PROD }, '"stagingprod" has no API URL'],
  [{ EXPO_PUBLIC_CHANNELS: PROD }, '"dev" has no API URL'],
  [{ EXPO_PUBLIC_FACEBOOK_APP_ID: '1234567890' }, 'Set VELUMO_FACEBOOK_CLIENT_TOKEN'],
])('a build with the settings %j is refused', (settings, sentence) => {
  expect(() => configure(settings)).toThrow(sentence);
});

test.each([
  {},
  { VELUMO_CHANNEL: 'dev' },
  { VELUMO_CHANNEL: 'prod', EXPO_PUBLIC_CHANNELS: PROD },
  { VELUMO_CHANNEL: 'stagingdev', EXPO_PUBLIC_CHANNELS: PROD, EXPO_PUBLIC_API_URL: API },
])('a build with the settings %j is accepted', (settings) => {
  expect(() => configure(settings)).not.toThrow();
});
