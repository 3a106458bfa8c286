import { BLACK50 } from '@/core/util/colors';
import { readFields, readId, readText } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

import { onBackButton } from './backButton';
import { element, openLayer } from './browserLayer';
import type { AppleProfile, FacebookProfile, GoogleProfile } from './identity';

import { localService } from './appConfig';
export type { AppleProfile, FacebookProfile, GoogleProfile } from './identity';

/**
 * Opens a page of the local service in place of the provider's sign-in page. Resolves with the chosen identity, or with null
 * if the person cancels.
 */
function requestIdentity(provider: 'facebook' | 'google' | 'apple'): Promise<Fields | null> {
  if (!localService) return Promise.reject(new Error('Identity providers need the phone app'));
  const url = `${localService}identity/${provider}`;
  const { origin } = new URL(url);
  return new Promise((resolve) => {
    const layer = openLayer({ blocking: true, style: { background: BLACK50 } });
    const frame = element('iframe', { flex: '1', border: 'none' });
    frame.src = url;
    frame.title = `Masuk dengan ${provider}`;

    const settle = (identity: Fields | null) => {
      window.removeEventListener('message', heard);
      unsubscribeBack();
      layer.remove();
      resolve(identity);
    };
    const heard = ({ data, origin: from, source }: MessageEvent) => {
      if (source !== frame.contentWindow || from !== origin) return;
      const message = readFields(data);
      if ('identity' in message) settle(message.identity ? readFields(message.identity) : null);
    };
    const unsubscribeBack = onBackButton(() => {
      settle(null);
      return true;
    });
    window.addEventListener('message', heard);
    layer.append(frame);
  });
}

/** Splits the full name that the page returns, because Google and Apple return the first and last name separately. */
function nameParts(who: Fields): { givenName: string; familyName: string } {
  const [givenName = '', ...rest] = readText(who.name).split(' ');
  return { givenName, familyName: rest.join(' ') };
}

/** Resolves with null if the person cancels. */
export async function signInWithFacebook(): Promise<FacebookProfile | null> {
  const who = await requestIdentity('facebook');
  if (!who) return null;
  const picture = { data: { url: readText(who.picture) } };
  return { id: readId(who.id), name: readText(who.name), email: readText(who.email), picture };
}

/** Resolves with null if the person cancels. */
export async function signInWithGoogle(): Promise<GoogleProfile | null> {
  const who = await requestIdentity('google');
  if (!who) return null;
  return { id: readId(who.id), email: readText(who.email), ...nameParts(who), photoUrl: readText(who.picture) };
}

/** Resolves with null if the person cancels. */
export async function signInWithApple(): Promise<AppleProfile | null> {
  const who = await requestIdentity('apple');
  if (!who) return null;
  return { user: readId(who.id), email: readText(who.email), fullName: nameParts(who) };
}
