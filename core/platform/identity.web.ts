import { BLACK50 } from '@/core/util/colors';
import { readFields, readId, readText } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

import { localService } from './appConfig';
import { onBackButton } from './backButton';
import { element, openLayer } from './browserLayer';
import type { AppleProfile, FacebookProfile, GoogleProfile } from './identity';

export type { AppleProfile, FacebookProfile, GoogleProfile } from './identity';

/**
 * Opens a page of the local service in place of the provider's sign-in page. Resolves with the chosen identity, or with null
 * if the person cancels.
 */
function requestIdentity(provider: 'facebook' | 'google' | 'apple'): Promise<Fields | null> {
  if (!localService) return Promise.reject(new Error('Without the local service, this sign-in only works in the phone app'));
  const url = `${localService}identity/${provider}`;
  const { origin } = new URL(url);
  return new Promise((resolve) => {
    const layer = openLayer({ blocking: true, style: { background: BLACK50 } });
    const frame = element('iframe', { flex: '1', border: 'none' });
    frame.src = url;
    frame.title = `Masuk dengan ${provider}`;

    const settle = (identity: Fields | null) => {
      window.removeEventListener('message', handleMessage);
      unsubscribeBack();
      layer.remove();
      resolve(identity);
    };
    const handleMessage = ({ data, origin: from, source }: MessageEvent) => {
      if (source !== frame.contentWindow || from !== origin) return;
      const message = readFields(data);
      if ('identity' in message) settle(message.identity ? readFields(message.identity) : null);
    };
    const unsubscribeBack = onBackButton(() => {
      settle(null);
      return true;
    });
    window.addEventListener('message', handleMessage);
    layer.append(frame);
  });
}

/** Splits the full name from the local service, because Google and Apple return the first and last name separately. */
function nameParts(identity: Fields): { givenName: string; familyName: string } {
  const [givenName = '', ...rest] = readText(identity.name).split(' ');
  return { givenName, familyName: rest.join(' ') };
}

/** Resolves with null if the person cancels. */
export async function signInWithFacebook(): Promise<FacebookProfile | null> {
  const identity = await requestIdentity('facebook');
  if (!identity) return null;
  const picture = { data: { url: readText(identity.picture) } };
  return { id: readId(identity.id), name: readText(identity.name), email: readText(identity.email), picture };
}

/** Resolves with null if the person cancels. */
export async function signInWithGoogle(): Promise<GoogleProfile | null> {
  const identity = await requestIdentity('google');
  if (!identity) return null;
  return {
    id: readId(identity.id),
    email: readText(identity.email),
    ...nameParts(identity),
    photoUrl: readText(identity.picture),
  };
}

/** Resolves with null if the person cancels. */
export async function signInWithApple(): Promise<AppleProfile | null> {
  const identity = await requestIdentity('apple');
  if (!identity) return null;
  return { user: readId(identity.id), email: readText(identity.email), fullName: nameParts(identity) };
}
