import { object, string } from 'yup';

import type { FieldsFor } from '@/core/api/endpoint';
import type { postEditProfile } from '@/core/api/endpoints/profile';
import type { SocialMedia, UserRecord } from '@/core/api/records/userRecord';
import { filledList } from '@/core/util/filledList';
import { objectMapper } from '@/core/util/objectMapper';
import { titleCase } from '@/core/util/titleCase';

/** The value for a picture that the member has removed. The form and the service both use it. */
export const REMOVED = 'remove';

/** Returns the account name of a URL, e.g. "velumo" for "https://www.instagram.com/velumo". */
const accountOf = (url: string): string | undefined => url.split('.com/')[1];

/**
 * The service expects account names, but members also enter "@velumo" or the URL of their page. Copied URLs often end with "/"
 * or with a query such as "?igsh=1". Only the query "?id=1" is part of the account name. Facebook uses it.
 */
const nameIn = (text: string | undefined): string | undefined =>
  text && (accountOf(text) ?? text).trim().replace(/^@|\/?(\?(?!id=).*)?$/g, '');

function accountsOf(urls: SocialMedia | undefined): Partial<SocialMedia> {
  if (!urls || !Object.values(urls).some(Boolean)) {
    return { facebook: '', instagram: '', twitter: '', youtube: '', website: '' };
  }
  const { facebook, instagram, twitter, youtube, website } = urls;
  // If a URL contains no account name, the value is `undefined`. The field is then only sent to the service if the member
  // enters a name.
  return { facebook: accountOf(facebook), instagram: accountOf(instagram), twitter: accountOf(twitter), youtube, website };
}

/** Maps the member's record to the values of the form. */
const MAPPER_FROM_API = {
  profilePictureUri: ({ profile_picture: url = '' }: UserRecord) => url,
  profileName: ({ full_name: name = '' }: UserRecord) => name,
  profileCityId: 'location.id_city',
  profileCityName: ({ location }: UserRecord) => titleCase(location?.city_name ?? ''),
  profileProfessionTitle: ({ job_title: title = '' }: UserRecord) => title,
  profileProfessionCompany: ({ company = '' }: UserRecord) => company,
  profileInterests: ({ interest = [] }: UserRecord): readonly string[] => interest.map(({ interest_name: name }) => name),
  profileAbout: ({ about_me: text = '' }: UserRecord) => text,
  profileSocialMedia: ({ social_media: urls }: UserRecord) => accountsOf(urls),
  profileGender: 'gender',
  profileBirthDate: 'birthdate',
  profileEmail: 'email',
} as const;

export const formValuesOf = (member: UserRecord) => objectMapper(member, MAPPER_FROM_API);

export interface ProfileFormValues extends ReturnType<typeof formValuesOf> {
  /** The newly selected picture as Base64 text, or `REMOVED`. */
  profilePictureb64?: string;
}

/** The fields of the request that saves the profile, each with the form value that is sent in it. */
export const MAPPER_FOR_API = {
  full_name: 'profileName',
  id_city: 'profileCityId',
  about_me: 'profileAbout',
  company_name: 'profileProfessionCompany',
  job_title: 'profileProfessionTitle',
  // An empty string keeps the current picture.
  profile_picture: ({ profilePictureb64: picture = '' }: ProfileFormValues) => picture,
  social_media: ({ profileSocialMedia: { facebook, instagram, twitter, ...links } }: ProfileFormValues) => ({
    ...links,
    facebook: nameIn(facebook),
    instagram: nameIn(instagram),
    twitter: nameIn(twitter),
  }),
  interest_name: 'profileInterests',
  // Leave out missing values, because the service may refuse an empty date.
  gender: ({ profileGender }: ProfileFormValues) => profileGender || undefined,
  birthdate: ({ profileBirthDate }: ProfileFormValues) => profileBirthDate || undefined,
} as const satisfies FieldsFor<typeof postEditProfile>;

/** The error messages are the labels of the fields, because the form lists the fields that are still empty. */
export const FORM_VALIDATION = object({
  profileName: string().required(),
  profileCityId: string().required('Kota/Lokasi'),
  profileProfessionTitle: string().required('Profesi'),
  profileProfessionCompany: string().required('Band / Group / Team / Solo'),
  profileInterests: filledList('Interest'),
  profileBirthDate: string(),
  profileGender: string(),
});
