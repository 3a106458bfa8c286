import { object, string } from 'yup';

import type { FieldsFor } from '@/core/api/endpoint';
import type { postEditProfile } from '@/core/api/endpoints/members';
import type { SocialMedia, UserRecord } from '@/core/api/records/userRecord';
import { filledList } from '@/core/util/filledList';
import { objectMapper } from '@/core/util/objectMapper';
import { titleCase } from '@/core/util/titleCase';

/** Stands for a picture that the member took away, in the form and on the wire. */
export const REMOVED = 'remove';

/** "https://www.instagram.com/velumo" holds the name "velumo". */
const accountOf = (url: string): string | undefined => url.split('.com/')[1];

function accountsOf(urls: SocialMedia | undefined): Partial<SocialMedia> {
  if (!urls || !Object.values(urls).some(Boolean)) {
    return { facebook: '', instagram: '', twitter: '', youtube: '', website: '' };
  }
  const { facebook, instagram, twitter, youtube, website } = urls;
  // What can't be shown as a name is missing, and so isn't sent back unless the member writes one.
  return { facebook: accountOf(facebook), instagram: accountOf(instagram), twitter: accountOf(twitter), youtube, website };
}

/** From the member's record to what their form holds. */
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

export const profileOf = (member: UserRecord) => objectMapper(member, MAPPER_FROM_API);

export interface ProfileFormValues extends ReturnType<typeof profileOf> {
  /** Base64 text of a picture that was just chosen, or `REMOVED`. */
  profilePictureb64?: string;
}

/** Back to the names that the service takes. */
export const MAPPER_FOR_API = {
  full_name: 'profileName',
  id_city: 'profileCityId',
  about_me: 'profileAbout',
  company_name: 'profileProfessionCompany',
  job_title: 'profileProfessionTitle',
  // An empty text leaves the picture as it is.
  profile_picture: ({ profilePictureb64: picture = '' }: ProfileFormValues) => picture,
  social_media: 'profileSocialMedia',
  interest_name: 'profileInterests',
  gender: 'profileGender',
  birthdate: 'profileBirthDate',
} as const satisfies FieldsFor<typeof postEditProfile>;

export const FORM_VALIDATION = object({
  profileName: string().required(),
  profileCityId: string().required(),
  profileProfessionTitle: string().required(),
  profileProfessionCompany: string().required(),
  profileInterests: filledList(),
  profileBirthDate: string(),
  profileGender: string(),
});
