import { isFields, readFields, readFlag, readId, readKnown, readList, readNumber, readText } from '@/core/util/read';
import type { Fields, Id, Readers } from '@/core/util/read';

import { chatKeys } from '../chatKeys';

export interface Job {
  job_title: string;
  company_name: string;
  readonly [more: string]: unknown;
}

export interface Interest {
  id_interest: Id;
  interest_name: string;
  /** Address of its picture. */
  icon: string;
  readonly [more: string]: unknown;
}

export interface MemberLocation {
  id_city: Id;
  city_name: string;
  id_province: Id;
  province_name: string;
  id_country: Id;
  country_name: string;
  readonly [more: string]: unknown;
}

/** Addresses or handles, possibly empty. */
export interface SocialMedia {
  facebook: string;
  instagram: string;
  twitter: string;
  youtube: string;
  website: string;
  readonly [more: string]: unknown;
}

/** A member as the service keeps them. Nobody is signed in while the record has no `id_user`. */
export interface UserRecord {
  id_user?: Id;
  full_name?: string;
  email?: string;
  phone?: string;
  profile_picture?: string;
  cover_image?: string;
  /** "user" is a free member, "premium" a paying one. */
  account_type?: string;
  /** A free member may still start the free trial. */
  free_trial?: boolean;
  /** "email", the name of a sign-in service, or empty. */
  registered_via?: string;
  /** The last step reached, a number as text, or "finish". */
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
  /** Further jobs, beside the main one. */
  job?: readonly Job[];
  id_city?: Id;
  location?: MemberLocation;
  social_media?: SocialMedia;
  about_me?: string;
  interest?: readonly Interest[];
  referral_code?: string;
  total_referral?: number;
  total_post?: number;
  readonly [more: string]: unknown;
}

export function readJob(value: unknown): Job {
  const fields = readFields(value);
  return { ...fields, job_title: readText(fields.job_title), company_name: readText(fields.company_name) };
}

export function readInterest(value: unknown): Interest {
  const fields = readFields(value);
  return {
    ...fields,
    id_interest: readId(fields.id_interest),
    interest_name: readText(fields.interest_name),
    icon: readText(fields.icon),
  };
}

export function readMemberLocation(value: unknown): MemberLocation {
  const fields = readFields(value);
  return {
    ...fields,
    id_city: readId(fields.id_city),
    city_name: readText(fields.city_name),
    id_province: readId(fields.id_province),
    province_name: readText(fields.province_name),
    id_country: readId(fields.id_country),
    country_name: readText(fields.country_name),
  };
}

export function readSocialMedia(value: unknown): SocialMedia {
  const fields = readFields(value);
  return {
    ...fields,
    facebook: readText(fields.facebook),
    instagram: readText(fields.instagram),
    twitter: readText(fields.twitter),
    youtube: readText(fields.youtube),
    website: readText(fields.website),
  };
}

const READERS: Readers<UserRecord> = {
  id_user: readId,
  full_name: readText,
  email: readText,
  phone: readText,
  profile_picture: readText,
  cover_image: readText,
  account_type: readText,
  free_trial: readFlag,
  registered_via: (value) => (value === 'null' ? '' : readText(value)),
  registration_step: readText,
  registration_version: readText,
  email_status: readText,
  profile_type: readText,
  gender: readText,
  private_gender: readNumber,
  birthdate: readText,
  job_title: readText,
  company: readText,
  job: (value) => readList(value, readJob),
  id_city: readId,
  location: readMemberLocation,
  social_media: readSocialMedia,
  about_me: readText,
  interest: (value) => readList(value, readInterest),
  referral_code: readText,
  total_referral: readNumber,
  total_post: readNumber,
};

/** Reads the service's record, or one that was cached. What the service didn't send stays missing. */
export function readUserRecord(value: unknown): UserRecord {
  if (!isFields(value)) return {};
  const { chat_key: chatKey, ...fields }: Fields = value;
  const idUser = readId(fields.id_user);
  if (idUser && typeof chatKey === 'string' && chatKey) chatKeys.keep(idUser, chatKey);

  const { id_user: _idUser, ...record }: UserRecord = readKnown(fields, READERS);
  // An id that is there but empty would pass for a member.
  return idUser ? { ...record, id_user: idUser } : record;
}
