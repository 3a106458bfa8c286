import type { Endpoint } from '@/core/api/endpoint';
import { postRegisterV3Apple, postRegisterV3Facebook, postRegisterV3Google } from '@/core/api/endpoints/auth';
import type { UserRecord } from '@/core/api/records/userRecord';
import { signInWithApple, signInWithFacebook, signInWithGoogle } from '@/core/platform/identity';
import { BLACK, BLUE_FACEBOOK, RED_GOOGLE } from '@/core/util/colors';
import { isIos } from '@/core/util/system';
import type { IconType } from '@/ui/kit/pictures/Icon';

type Identity = Parameters<typeof postRegisterV3Google>[0];

export interface Provider {
  name: string;
  color: string;
  icon: string;
  iconType: IconType;
  /** Signs in with the provider. Resolves with `null` if the member cancelled. */
  signIn: () => Promise<Identity | null>;
  /** Requests the member's account from the service. If there is none, the service creates it. */
  postIdentity: Endpoint<Identity, UserRecord>;
}

const fullName = ({ givenName, familyName }: { givenName: string; familyName: string }): string =>
  [givenName, familyName]
    .map((part) => part.trim())
    .filter(Boolean)
    .join(' ');

const facebook: Provider = {
  name: 'Facebook',
  color: BLUE_FACEBOOK,
  icon: 'facebook',
  iconType: 'Entypo',
  async signIn() {
    const identity = await signInWithFacebook();
    if (!identity) return null;
    const { id, email, name, picture } = identity;
    // People who signed up to Facebook with their phone number may have no e-mail address.
    return { id, email: email || undefined, name: name.trim(), picture: picture.data.url };
  },
  postIdentity: postRegisterV3Facebook,
};

const google: Provider = {
  name: 'Google',
  color: RED_GOOGLE,
  icon: 'google',
  iconType: 'AntDesign',
  async signIn() {
    const identity = await signInWithGoogle();
    if (!identity) return null;
    const { id, email, photoUrl } = identity;
    return { id, email, name: fullName(identity), picture: photoUrl };
  },
  postIdentity: postRegisterV3Google,
};

const apple: Provider = {
  name: 'Apple',
  color: BLACK,
  icon: 'apple1',
  iconType: 'AntDesign',
  async signIn() {
    const identity = await signInWithApple();
    if (!identity) return null;
    const { user, email } = identity;
    const name = identity.fullName.givenName ? fullName(identity.fullName) : '';
    // The e-mail address may be missing. The service then recognises the member by `id`.
    return { id: user, email: email || undefined, name };
  },
  postIdentity: postRegisterV3Apple,
};

/** The external services with which members can sign in, in the order of their buttons. */
export const PROVIDERS: readonly Provider[] = isIos ? [facebook, google, apple] : [facebook, google];
