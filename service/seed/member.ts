import type { Id } from '@/core/util/read';

import { mediaFile } from './media';
import { idOfCity } from './places';

interface Job {
  job_title: string;
  company_name: string;
}

/** A member, with the field names of the API. Tests change these fields with `PATCH /__control/members/…`. */
export interface Member {
  id_user: Id;
  email: string;
  password: string;
  full_name: string;
  /** The purpose of a seeded member, for example "free trial". Tests find members by this text. */
  about: string;
  recovery_code?: string;
  phone: string;
  profile_picture: string;
  cover_image: string;
  /** "user" or "premium". */
  account_type: string;
  /** "free", "basic", "pro" or "maestro". */
  package_type: string;
  valid_until: string;
  verified_status: string;
  free_trial: boolean;
  registered_via: string;
  /** The member's id at each sign-in provider. */
  outside_ids: Record<string, string>;
  registration_step: string;
  registration_version: string;
  email_status: string;
  profile_type: string;
  gender: string;
  private_gender: number;
  birthdate: string;
  job_title: string;
  company: string;
  job: Job[];
  job_group: string[];
  id_city: Id;
  social_media: Record<string, string>;
  about_me: string;
  interest: string[];
  referral_code: string;
  invited: Id[];
  created_at: string;
}

const PASSWORD = 'velumo123';

const PROVIDERS = ['google', 'facebook', 'apple'];

const DAY = 86400000;
export const daysFromNow = (days: number): Date => new Date(Date.now() + days * DAY);

const slugOf = (name: string): string => name.toLowerCase().replace(/[^a-z0-9]+/g, '.');

export function createMember(fields: Partial<Member> & Pick<Member, 'id_user' | 'email' | 'password'>): Member {
  return {
    full_name: '',
    about: 'registered',
    phone: '',
    profile_picture: '',
    cover_image: '',
    account_type: 'user',
    package_type: 'free',
    valid_until: '',
    verified_status: 'not verified',
    free_trial: true,
    registered_via: 'email',
    outside_ids: Object.fromEntries(PROVIDERS.map((name) => [name, `${name}-${fields.id_user}`])),
    registration_step: '1',
    registration_version: '3.0',
    email_status: 'waiting',
    profile_type: '',
    gender: '',
    private_gender: 0,
    birthdate: '',
    job_title: '',
    company: '',
    job: [],
    job_group: [],
    id_city: '',
    social_media: { facebook: '', instagram: '', twitter: '', youtube: '', website: '' },
    about_me: '',
    interest: [],
    referral_code: `VELUMO${fields.id_user}`,
    invited: [],
    created_at: new Date().toISOString(),
    ...fields,
  };
}

/**
 * The number of members who follow others, write, like and make music. They are the first members in the table `MEMBERS`. All
 * members after them begin without any content.
 */
export const COMMUNITY_SIZE = 59;

/**
 * Returns how many weeks ago a member signed up. If `index` is lower than `COMMUNITY_SIZE`, the member signed up a week after
 * the previous one. All other members signed up earlier than these, so that adding a member at the end of `MEMBERS` doesn't
 * change the lists of new members.
 */
const weeksAgo = (index: number): number =>
  index < COMMUNITY_SIZE ? COMMUNITY_SIZE - index : COMMUNITY_SIZE + 1 + (index % 100);

/**
 * The values from which `seedMember` creates a member. `kind` is "m" for a man, "f" for a woman and "g" for a group. Commas
 * separate the interests.
 */
export type MemberRow = [
  id: Id,
  name: string,
  kind: 'm' | 'f' | 'g',
  job: string,
  company: string,
  city: string,
  interests: string,
  aboutMe: string,
];

/** Creates a member with a complete profile. The fields in `role` replace the defaults. */
export function seedMember(
  [id_user, full_name, kind, job_title, company, city, interest, about_me]: MemberRow,
  role?: Partial<Member> & { about: string },
  index = Number(id_user),
): Member {
  const handle = slugOf(full_name).slice(0, 30);
  const isGroup = kind === 'g';
  return createMember({
    id_user,
    email: `${handle}@velumo.test`,
    password: PASSWORD,
    full_name,
    phone: `0812${String(30000000 + Number(id_user) * 7919).slice(0, 8)}`,
    profile_picture:
      id_user === '853'
        ? ''
        : mediaFile(isGroup ? 'portraits/bands' : `portraits/${kind === 'f' ? 'women' : 'men'}`, index, full_name),
    cover_image: index % 3 === 0 ? mediaFile('profile-covers', index) : '',
    free_trial: false,
    registration_step: 'finish',
    email_status: 'verified',
    profile_type: isGroup ? 'group' : 'personal',
    gender: isGroup ? '' : kind === 'f' ? 'female' : 'male',
    birthdate: isGroup
      ? ''
      : `${1984 + (index % 20)}-${String((index % 12) + 1).padStart(2, '0')}-${String((index % 27) + 1).padStart(2, '0')}`,
    job_title,
    company,
    job: index % 4 === 0 && job_title ? [{ job_title: 'Songwriter', company_name: 'Freelance' }] : [],
    id_city: idOfCity(city),
    social_media: {
      facebook: '',
      instagram: about_me ? `https://www.instagram.com/${handle}` : '',
      twitter: '',
      youtube: index % 5 === 0 ? `https://www.youtube.com/@${handle}` : '',
      website: '',
    },
    about_me,
    interest: interest ? interest.split(',') : [],
    valid_until: role?.account_type === 'premium' ? daysFromNow(200).toISOString() : '',
    created_at: daysFromNow(5 - weeksAgo(index) * 7).toISOString(),
    about: `${job_title || 'member'}, ${city || 'no city'}`,
    ...role,
  });
}
