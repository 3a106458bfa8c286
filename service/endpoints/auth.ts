import { randomInt } from 'node:crypto';

import { readText } from '@/core/util/read';

import { ApiError, success } from '../api';
import type { ApiRequest, Handlers } from '../api';
import { endLegacyRegistration } from '../legacyRegistration';
import { createMember } from '../seed/member';
import { memberOf } from '../serializers/person';
import { userRecord } from '../serializers/userRecord';
import type { Member, State } from '../state';
import { storeImage } from '../uploads';

const MIN_PASSWORD_LENGTH = 6;

const findByEmail = (state: State, email: string): Member | undefined =>
  state.members.find((member) => member.email.toLowerCase() === email.toLowerCase());

const memberWithEmail = (request: ApiRequest, state: State): Member => {
  const member = findByEmail(state, request.text('email'));
  if (!member) throw new ApiError('Email not found');
  return member;
};

const me = (request: ApiRequest, state: State): Member => memberOf(state, request.id('id_user'));

/** Returns a password with its spaces at the start and the end. `request.text` would remove them. */
const passwordOf = (request: ApiRequest, name: string): string => readText(request.parameters[name]);

function checkPassword(password: string): void {
  if (password.length < MIN_PASSWORD_LENGTH) throw new ApiError('Password must be at least 6 characters long');
}

function register(request: ApiRequest, state: State, version: string): Member {
  const email = request.text('email').toLowerCase();
  const password = passwordOf(request, 'password');
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) throw new ApiError('Email is not valid');
  checkPassword(password);
  const known = findByEmail(state, email);
  const unfinished = state.members.find((member) => member.id_user === request.id('id_user'));
  // If the member has returned to the first step of the registration, change the existing account.
  if (unfinished && unfinished.registration_step !== 'finish' && (!known || known === unfinished)) {
    const email_status = unfinished.email === email ? unfinished.email_status : 'waiting';
    return Object.assign(unfinished, { email, password, email_status });
  }
  if (known) throw new ApiError('Email already registered');
  const member = createMember({
    id_user: state.nextId(),
    email,
    password,
    full_name: request.text('full_name'),
    registration_version: version,
  });
  state.members.push(member);
  return member;
}

function providerSignIn(provider: string) {
  return (request: ApiRequest, state: State) => {
    const id = request.text('id');
    const email = request.text('email').toLowerCase();
    if (!id) throw new ApiError('Sign in failed');
    // Apple sends the e-mail address only at the first sign-in. So first look for a member with the provider's `id`.
    let member = state.members.find(({ outside_ids }) => outside_ids[provider] === id) ?? findByEmail(state, email);
    if (!member) {
      if (!email) throw new ApiError('Sign in failed');
      member = createMember({
        id_user: state.nextId(),
        email,
        // A random password that nobody knows, because the member signs in with the provider's account. To get a password of
        // their own, members can use "forgot password".
        password: `${randomInt(2 ** 40)}`,
        full_name: request.text('name'),
        profile_picture: storeImage(state, request.text('picture')),
        registered_via: provider,
        registration_step: '2',
        email_status: 'verified',
      });
      state.members.push(member);
    }
    member.outside_ids[provider] = id;
    return userRecord(state, member, true);
  };
}

function sendVerification(request: ApiRequest, state: State) {
  const { email } = memberWithEmail(request, state);
  return { email };
}

function checkCode(request: ApiRequest, state: State): Member {
  const member = memberWithEmail(request, state);
  const code = request.text('forgotten_password_code') || request.text('code');
  if (!member.recovery_code || member.recovery_code !== code) throw new ApiError('Incorrect recovery code');
  return member;
}

/** Saves the step of the registration, unless the member has already reached a later one. */
function reachStep(member: Member, step: number): void {
  if (member.registration_step !== 'finish' && Number(member.registration_step) < step) {
    member.registration_step = String(step);
  }
}

function setInterests(member: Member, request: ApiRequest): void {
  const names = request.list('interest_name');
  if (names.length === 0) throw new ApiError('Choose at least one interest');
  member.interest = names;
}

function acceptReferral(state: State, member: Member, code: string): void {
  if (!code) return;
  const inviter = state.members.find((one) => one.referral_code.toLowerCase() === code.toLowerCase());
  if (!inviter || inviter === member) throw new ApiError('Referral code is not valid');
  if (!state.members.some((one) => one.invited.includes(member.id_user))) inviter.invited.push(member.id_user);
}

function submitSecondVersion(request: ApiRequest, state: State) {
  const step = readText(request.query.step);
  if (!step) {
    if (passwordOf(request, 'password') !== passwordOf(request, 'password_confirmation')) {
      throw new ApiError('Password confirmation does not match');
    }
    return userRecord(state, register(request, state, '2.0'), true);
  }
  const member = me(request, state);
  member.registration_version = '2.0';
  if (step === '1') {
    acceptReferral(state, member, request.text('referral_code'));
    const companies = request.list('another_company_name');
    Object.assign(member, {
      id_city: request.id('id_city') || member.id_city,
      job_title: request.text('job_title'),
      company: request.text('company_name'),
      job: request.list('another_job_title').map((job_title, index) => ({ job_title, company_name: companies[index] ?? '' })),
    });
    reachStep(member, 2);
  } else if (step === '2') {
    if (request.query.action !== 'skip')
      member.profile_picture = storeImage(state, request.text('profile_picture'), member.profile_picture);
    reachStep(member, 3);
  } else {
    setInterests(member, request);
    reachStep(member, 4);
    endLegacyRegistration(member);
  }
  return { id_user: member.id_user, profile_picture: member.profile_picture, registration_step: member.registration_step };
}

export const auth: Handlers = {
  'POST v1/authentication/login': (request, state) => {
    const member = findByEmail(state, request.text('email'));
    if (!member || member.password !== passwordOf(request, 'password')) {
      throw new ApiError('Email or password is wrong', { result: null });
    }
    return userRecord(state, member, true);
  },
  'POST v1/authentication/check_email': (request, state) => {
    if (!findByEmail(state, request.text('email'))) throw new ApiError('Email not found');
    return { email: request.text('email') };
  },
  'POST v1/authentication/forgot_password': (request, state) => {
    const member = memberWithEmail(request, state);
    member.recovery_code = String(randomInt(100000, 1000000));
    return { email: member.email };
  },
  'POST v1/authentication/check_forgot_password_code': (request, state) => ({ email: checkCode(request, state).email }),
  'POST v1/authentication/change_password': (request, state) => {
    const member = checkCode(request, state);
    const password = passwordOf(request, 'password');
    checkPassword(password);
    if (password !== passwordOf(request, 'confirm_password')) throw new ApiError('Password confirmation does not match');
    member.password = password;
    delete member.recovery_code;
    return { email: member.email };
  },
  'POST v1/authentication/create_headline_experience': (request, state) => {
    const member = me(request, state);
    Object.assign(member, { job_title: request.text('job_title'), company: request.text('company_name') });
    reachStep(member, 2);
    return userRecord(state, member);
  },
  'POST v1/authentication/update_location': (request, state) => {
    const member = me(request, state);
    member.id_city = request.id('id_city');
    return userRecord(state, member);
  },
  'POST v1/interest/create_interest': (request, state) => {
    const member = me(request, state);
    setInterests(member, request);
    endLegacyRegistration(member);
    return userRecord(state, member);
  },

  'POST v2/registration/submit': submitSecondVersion,
  'POST v2/registration/send_verification_email': sendVerification,

  'POST v3/registration/submit': (request, state) => {
    const member = register(request, state, '3.0');
    return { id_user: member.id_user, email: member.email };
  },
  'POST v3/registration/send_verification_email': sendVerification,
  'POST v3/registration/setup_profile': (request, state) => {
    const member = me(request, state);
    if (!request.text('name')) throw new ApiError('Name is required');
    acceptReferral(state, member, request.text('referral_code'));
    Object.assign(member, {
      full_name: request.text('name'),
      id_city: request.id('id_city') || member.id_city,
      profile_type: request.text('profile_type') || 'personal',
      gender: request.text('gender') || member.gender,
      profile_picture: storeImage(state, request.text('profile_picture'), member.profile_picture),
    });
    reachStep(member, 3);
    return { id_user: member.id_user };
  },
  'POST v3/registration/select_job_group': (request, state) => {
    const member = me(request, state);
    const groups = request.list('job_group_name');
    if (groups.length === 0) throw new ApiError('Choose at least one category');
    member.job_group = groups;
    // In step 4, members with a personal profile choose a profession. All others skip this step.
    reachStep(member, member.profile_type === 'personal' ? 4 : 5);
    return { id_user: member.id_user };
  },
  'POST v3/registration/create_company_job': (request, state) => {
    const member = me(request, state);
    Object.assign(member, {
      job_title: request.text('job_title'),
      company: request.text('company_name'),
      profile_picture: storeImage(state, request.text('profile_picture'), member.profile_picture),
    });
    reachStep(member, 5);
    return { id_user: member.id_user };
  },
  'POST v3/registration/select_genre': (request, state) => {
    const member = me(request, state);
    setInterests(member, request);
    member.profile_picture = storeImage(state, request.text('profile_picture'), member.profile_picture);
    member.registration_step = 'finish';
    return { id_user: member.id_user };
  },
  'POST v3/registration/skip_registration': (request, state) => {
    const member = me(request, state);
    member.registration_step = 'finish';
    return { id_user: member.id_user };
  },
  'POST v3/registration/social_media/google': providerSignIn('google'),
  'POST v3/registration/social_media/facebook': providerSignIn('facebook'),
  'POST v3/registration/social_media/apple': providerSignIn('apple'),

  'GET v1/referral/detail': (request, state) => {
    const code = request.text('referral_code').toLowerCase();
    const inviter = state.members.find((member) => member.referral_code.toLowerCase() === code);
    if (!inviter) throw new ApiError('Referral code not found');
    return success({ referral_code: inviter.referral_code, id_user: inviter.id_user, full_name: inviter.full_name });
  },
};
