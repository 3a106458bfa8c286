/*
 * Declares the calls for sign-in, password recovery and three generations of registration. Where a
 * call returns a member, `readUserRecord` converts the accepted `result`; without a reader it
 * stays `unknown`. A refusal still resolves the promise, so callers must check the envelope before
 * they use the result. No state is kept here: the caller has to hold on to the email and the
 * recovery code between the recovery calls.
 */
import { readFields, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { EXPECTS_REFUSAL, get, LONG_TIMEOUT, post } from '../endpoint';
import { readUserRecord } from '../records/userRecord';
import type { UserRecord } from '../records/userRecord';

import type { UserParams } from './parameters';

// Sign-in and password recovery

export const postLogin = post<{ email: string; password: string }, UserRecord>(
  '/v1/authentication/login',
  readUserRecord,
  EXPECTS_REFUSAL,
);
/**
 * A refusal is an ordinary answer here. It isn't reported as an error, but the caller still
 * receives it in `data` and has to handle it.
 */
export const postCheckEmail = post<{ email: string }>('v1/authentication/check_email', undefined, EXPECTS_REFUSAL);
export const postForgotPassword = post<{ email: string }, UserRecord>(
  '/v1/authentication/forgot_password',
  readUserRecord,
  EXPECTS_REFUSAL,
);

interface RecoveryCode {
  email: string;
  forgotten_password_code: string;
}
export const postInputForgotPassword = post<RecoveryCode>(
  '/v1/authentication/check_forgot_password_code',
  undefined,
  EXPECTS_REFUSAL,
);
/**
 * Sends the same fields to the same route as `postInputForgotPassword`. The paths differ only in
 * the leading slash, which `createRoute` strips, so `route.path` is
 * `v1/authentication/check_forgot_password_code` for both.
 */
export const postCheckRecoveryCode = post<RecoveryCode>(
  'v1/authentication/check_forgot_password_code',
  undefined,
  EXPECTS_REFUSAL,
);

interface NewPassword {
  email: string;
  password: string;
  confirm_password: string;
  forgotten_password_code?: string;
}
/**
 * The two presets set different options, so both stay in effect whatever the order of the spreads.
 */
export const postForgotNewPassword = post<NewPassword>('/v1/authentication/change_password', undefined, {
  ...LONG_TIMEOUT,
  ...EXPECTS_REFUSAL,
});

// The oldest registration (version 1)

interface FirstJob extends UserParams {
  job_title: string;
  company_name?: string;
}
export const postRegisterMusicIndustry = post<FirstJob>('/v1/authentication/create_headline_experience');
export const postRegisterLocation = post<UserParams & { id_country: Id; id_city: Id }>('/v1/authentication/update_location');
export const postInterest = post<UserParams & { interest_name: readonly string[] }>('/v1/interest/create_interest');

// An older registration (version 2)

interface RegistrationForm {
  full_name: string;
  email: string;
  password: string;
  password_confirmation: string;
}
export const postRegister_v2 = post<RegistrationForm, UserRecord>('/v2/registration/submit', readUserRecord, {
  ...LONG_TIMEOUT,
  ...EXPECTS_REFUSAL,
});

interface RegistrationStep1 extends UserParams {
  id_city: Id;
  company_name: string;
  job_title: string;
  another_company_name: readonly string[];
  another_job_title: readonly string[];
  referral_code?: string;
}
/**
 * All steps of version 2 post to one path, and the `step` in the query string tells them apart.
 * This one requests `/v2/registration/submit?step=1`, with the form as the JSON body.
 */
export const postRegisterStep1_v2 = post<RegistrationStep1>('/v2/registration/submit', undefined, { query: { step: 1 } });
/**
 * Step 2 is the only numbered step whose result is read as a member record.
 */
export const postRegisterStep2_v2 = post<UserParams & { profile_picture: string }, UserRecord>(
  '/v2/registration/submit',
  readUserRecord,
  { query: { step: 2 } },
);
/**
 * Takes the place of the picture upload in step 2. The request is
 * `/v2/registration/submit?step=2&action=skip`, and the body holds no picture.
 */
export const postRegisterStep2Skip_v2 = post<UserParams>('/v2/registration/submit', undefined, {
  query: { step: 2, action: 'skip' },
});
export const postRegisterStep3_v2 = post<UserParams & { interest_name: readonly string[] }>(
  '/v2/registration/submit',
  undefined,
  { query: { step: 3 } },
);

interface VerificationMail {
  email: string;
  verified_by: 'mobile';
}
export const postVerificationLink = post<VerificationMail>('/v2/registration/send_verification_email');

// The current registration (version 3)

export const postRegisterV3 = post<UserParams & { email: string; password: string }, UserRecord>(
  'v3/registration/submit',
  readUserRecord,
  { ...LONG_TIMEOUT, ...EXPECTS_REFUSAL },
);
export const postRegisterV3SendVerificationEmail = post<VerificationMail>('v3/registration/send_verification_email');

/**
 * Fields typed with `null` but without `?` must be passed even if the member left them empty. Only
 * `gender` may be left out.
 */
interface ProfileSetup extends UserParams {
  name: string;
  id_city: Id | null;
  referral_code: string | null;
  profile_type: string | null;
  /** The picture as Base64, or its URL if it comes from a sign-in service such as Google. */
  profile_picture: string | null;
  gender?: string | null;
}
export const postRegisterV3SetupProfile = post<ProfileSetup>('v3/registration/setup_profile');

interface JobGroupChoice extends UserParams {
  job_group_name: readonly string[];
  profile_type?: string;
}
export const postRegisterV3SelectJobGroup = post<JobGroupChoice>('v3/registration/select_job_group');

interface Profession extends UserParams {
  job_title: string;
  /** `null` if the member works solo. */
  company_name: string | null;
  profile_picture: string | null;
}
export const postRegisterV3CreateCompanyJob = post<Profession>('v3/registration/create_company_job');

interface GenreChoice extends UserParams {
  interest_name: readonly string[];
  profile_picture: string | null;
}
export const postRegisterV3SelectGenre = post<GenreChoice>('v3/registration/select_genre');

/**
 * Only `id` is certain. Callers may leave out `email` and `name` if the sign-in service didn't
 * provide them.
 */
interface OutsideIdentity {
  id: string;
  email?: string;
  name?: string;
}
interface PicturedIdentity extends OutsideIdentity {
  picture?: string;
}
/**
 * The three sign-in services return the same `UserRecord` as `postRegisterV3`, so the app can
 * continue in the same way after each of them. The Apple call differs in its parameters: its type
 * has no `picture`.
 */
export const postRegisterV3Google = post<PicturedIdentity, UserRecord>('v3/registration/social_media/google', readUserRecord);
export const postRegisterV3Facebook = post<PicturedIdentity, UserRecord>('v3/registration/social_media/facebook', readUserRecord);
export const postRegisterV3Apple = post<OutsideIdentity, UserRecord>('v3/registration/social_media/apple', readUserRecord);
export const postRegisterV3Skip = post<UserParams>('v3/registration/skip_registration');

/**
 * Checks a referral code. The service accepts the request if the code exists. The result is the name of the member who owns
 * the code.
 */
export const getDetailReferralCode = get<{ referral_code: string }, { full_name: string }>(
  'v1/referral/detail',
  (result) => ({ full_name: readText(readFields(result).full_name) }),
  EXPECTS_REFUSAL,
);
