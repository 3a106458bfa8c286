import {
  isFields,
  listOf,
  readDateText,
  readId,
  readKnown,
  readNumber,
  readPresence,
  readText,
  recordOf,
} from '@/core/util/read';
import type { Fields, Id, Readers } from '@/core/util/read';

import { chatKeys } from '../chatKeys';

export interface Job {
  job_title: string;
  company_name: string;
}

export interface Interest {
  id_interest: Id;
  interest_name: string;
  /** The URL of a picture. */
  icon: string;
}

export interface MemberLocation {
  id_city: Id;
  city_name: string;
  id_province: Id;
  province_name: string;
  id_country: Id;
  country_name: string;
}

/** URLs or user names. Each of them can be empty. */
export interface SocialMedia {
  facebook: string;
  instagram: string;
  twitter: string;
  youtube: string;
  website: string;
}

/** A member's record. In the Redux store, a record without `id_user` means that nobody is signed in. */
export interface UserRecord {
  id_user?: Id;
  full_name?: string;
  email?: string;
  phone?: string;
  profile_picture?: string;
  cover_image?: string;
  /** "verified" or "not verified" */
  verified_status?: string;
  /** "user" for a free member, "premium" for a paying member. */
  account_type?: string;
  /** True if the member can still start the free trial of the premium membership. */
  free_trial?: boolean;
  /** "email", the name of a sign-in service such as "apple", or empty. */
  registered_via?: string;
  /** The last registration step that the member has reached, such as "2". It is "finish" if the registration is complete. */
  registration_step?: string;
  registration_version?: string;
  /** "verified" or "waiting". */
  email_status?: string;
  profile_type?: string;
  gender?: string;
  /** 0 when the profile shows the gender, 1 when it hides it. */
  private_gender?: number;
  birthdate?: string;
  job_title?: string;
  company?: string;
  /** Additional jobs. The main job is in `job_title` and `company`. */
  job?: readonly Job[];
  id_city?: Id;
  location?: MemberLocation;
  social_media?: SocialMedia;
  /** Only set in older records. Newer records contain the website in `social_media`. */
  website?: string;
  about_me?: string;
  interest?: readonly Interest[];
  referral_code?: string;
  total_referral?: number;
  total_post?: number;
  total_followers?: number;
  total_following?: number;
}

export interface SignedInMember extends UserRecord {
  id_user: Id;
}

const readJob = recordOf<Job>({ job_title: readText, company_name: readText });

export const readInterest = recordOf<Interest>({ id_interest: readId, interest_name: readText, icon: readText });

export const readMemberLocation = recordOf<MemberLocation>({
  id_city: readId,
  city_name: readText,
  id_province: readId,
  province_name: readText,
  id_country: readId,
  country_name: readText,
});

const readSocialMedia = recordOf<SocialMedia>({
  facebook: readText,
  instagram: readText,
  twitter: readText,
  youtube: readText,
  website: readText,
});

const READERS: Readers<UserRecord> = {
  id_user: readId,
  full_name: readText,
  email: readText,
  phone: readText,
  profile_picture: readText,
  cover_image: readText,
  verified_status: readText,
  account_type: readText,
  free_trial: readPresence,
  registered_via: (value) => (value === 'null' ? '' : readText(value)),
  registration_step: readText,
  registration_version: readText,
  email_status: readText,
  profile_type: readText,
  gender: readText,
  // If a member has never chosen whether to show the gender, it is hidden.
  private_gender: (value) => readNumber(value, 1),
  birthdate: readDateText,
  job_title: readText,
  company: readText,
  job: listOf(readJob),
  id_city: readId,
  location: readMemberLocation,
  social_media: readSocialMedia,
  website: readText,
  about_me: readText,
  interest: listOf(readInterest),
  referral_code: readText,
  total_referral: readNumber,
  total_post: readNumber,
  total_followers: readNumber,
  total_following: readNumber,
};

/**
 * Reads a member's record from a response or from the cache. Fields that the service didn't send stay `undefined`. Fields
 * that this version of the app doesn't know are kept: after an update, a newer version can read them from the cache.
 */
export function readUserRecord(value: unknown): UserRecord {
  if (!isFields(value)) return {};
  const { chat_key: chatKey, ...fields }: Fields = value;
  const idUser = readId(fields.id_user);
  if (idUser && chatKey !== undefined) chatKeys.set(idUser, readText(chatKey));

  const { id_user: _idUser, ...record }: UserRecord = readKnown(fields, READERS);
  // If the id is empty, leave it out, because a guest's record has no `id_user`.
  return idUser ? { ...record, id_user: idUser } : record;
}
