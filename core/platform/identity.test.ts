import { Alert, AppState } from 'react-native';

import { isIos } from '@/core/util/system';

import { AppConfig } from './appConfig';
import { signInWithApple, signInWithFacebook, signInWithGoogle } from './identity';

/** On iOS, Facebook's library throws an error if its settings are changed before it is initialised. */
const mockSetting = () => {
  if (mockLibrary.Settings.initializeSDK.mock.calls.length === 0) throw new Error('you must initialize the SDK');
};
const mockLibrary = {
  AccessToken: { getCurrentAccessToken: jest.fn() },
  LoginManager: {
    logOut: jest.fn(),
    setLoginBehavior: jest.fn(),
    logInWithPermissions: jest.fn(async () => ({ isCancelled: false })),
  },
  Profile: { getCurrentProfile: async () => ({ userID: '7', name: 'Ana', email: null, imageURL: 'https://pictures.id/ana' }) },
  Settings: { setAppID: mockSetting, setAppName: mockSetting, initializeSDK: jest.fn() },
};
jest.mock('react-native-fbsdk-next', () => mockLibrary);

function setIds(id: string): void {
  jest.replaceProperty(AppConfig, 'facebookAuthAppId', id);
  jest.replaceProperty(AppConfig, 'googleAuthIosStandaloneAppClientId', id);
}

beforeEach(() => setIds('7'));

const graph = { id: 7, name: 'Ana Sari', email: 'ana@velumo.test', picture: { data: { url: 'https://graph.id/ana' } } };

test.each([
  ['the Graph API', { accessToken: 'abc' }, true, 'Ana Sari', 'https://graph.id/ana'],
  ["Facebook's SDK, after a login without a token", null, true, 'Ana', 'https://pictures.id/ana'],
  ["Facebook's SDK, when the Graph API rejects the token", { accessToken: 'abc' }, false, 'Ana', 'https://pictures.id/ana'],
])('the Facebook profile comes from %s', async (_where, token, ok, name, url) => {
  mockLibrary.AccessToken.getCurrentAccessToken.mockResolvedValue(token);
  jest.spyOn(global, 'fetch').mockResolvedValue({ ok, json: async () => graph } as Response);
  expect(await signInWithFacebook()).toMatchObject({ id: '7', name, picture: { data: { url } } });
});

test('sign-in continues after a timeout if the Graph API does not respond', async () => {
  jest.useFakeTimers();
  mockLibrary.AccessToken.getCurrentAccessToken.mockResolvedValue({ accessToken: 'abc' });
  jest.spyOn(global, 'fetch').mockReturnValue(new Promise(() => undefined));
  const profile = signInWithFacebook();
  await jest.advanceTimersByTimeAsync(15_000);
  expect(await profile).toMatchObject({ id: '7', name: 'Ana' });
  jest.useRealTimers();
});

/** Simulates Google's sign-in library. If `signOut` wasn't called before, `signIn` uses the last account without asking. */
const mockGoogle = {
  last: 'ana@velumo.test' as string | undefined,
  configure: jest.fn(),
  hasPlayServices: async () => true,
  signOut: async () => (mockGoogle.last = undefined),
  signIn: async () => ({ type: 'success', data: { user: { id: '7', email: mockGoogle.last ?? 'chosen@velumo.test' } } }),
};
const mockCodes = { PLAY_SERVICES_NOT_AVAILABLE: 'PLAY_SERVICES_NOT_AVAILABLE' };
jest.mock('@react-native-google-signin/google-signin', () => ({ GoogleSignin: mockGoogle, statusCodes: mockCodes }));

test('Google sign-in asks for the account each time', async () => {
  expect(await signInWithGoogle()).toMatchObject({ email: 'chosen@velumo.test' });
});

const mockApple = jest.fn();
jest.mock('expo-apple-authentication', () => ({ AppleAuthenticationScope: {}, signInAsync: mockApple }));

test('a second sign-in with Apple reads the e-mail address from the token, because Apple no longer sends it', async () => {
  const token = `x.${Buffer.from('{"email":"ana@velumo.test"}').toString('base64url')}.x`;
  mockApple.mockResolvedValue({ user: '7', email: null, fullName: null, identityToken: token });
  expect(await signInWithApple()).toMatchObject({ user: '7', email: 'ana@velumo.test' });
});

test('without Google Play services, Google sign-in shows an alert and resolves with null; it rejects after any other failure', async () => {
  AppState.currentState = 'active';
  const shown = jest.spyOn(Alert, 'alert').mockImplementation();
  const fail = (code: string) =>
    jest.spyOn(mockGoogle, 'hasPlayServices').mockRejectedValueOnce(Object.assign(new Error(code), { code }));
  fail('PLAY_SERVICES_NOT_AVAILABLE');
  expect(await signInWithGoogle()).toBeNull();
  expect(shown).toHaveBeenCalledTimes(1);
  fail('NULL_PRESENTER');
  await expect(signInWithGoogle()).rejects.toThrow('NULL_PRESENTER');
});

test('if a build has no id for Facebook, or for Google on iOS, the sign-in rejects instead of crashing the app', async () => {
  setIds('');
  await expect(signInWithFacebook()).rejects.toThrow('no app id');
  if (isIos) await expect(signInWithGoogle()).rejects.toThrow('no iOS client id');
  else expect(await signInWithGoogle()).toMatchObject({ id: '7' });
});
