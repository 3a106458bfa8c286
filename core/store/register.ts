import { Animated } from 'react-native';

import { listOf, optional, readFlag, readId, readNumber, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import type { ActionOf } from './action';

const SET_REG_FOCUS = 'SET_REG_FOCUS';
const SET_REG_STEP = 'SET_REG_STEP';
const SET_REG_PASS_VISIBILITY = 'SET_REG_PASS_VISIBILITY';
const SET_REG_PERFORM_HTTP = 'SET_REG_PERFORM_HTTP';
const SET_REG_CTA_ENABLED = 'SET_REG_CTA_ENABLED';
const SET_REG_DATA = 'SET_REG_DATA';
const SET_REGISTRATION = 'SET_REGISTRATION';
const RESET_REG_DATA = 'RESET_REG_DATA';
export const registerTypes = {
  SET_REG_FOCUS,
  SET_REG_STEP,
  SET_REG_PASS_VISIBILITY,
  SET_REG_PERFORM_HTTP,
  SET_REG_CTA_ENABLED,
  SET_REG_DATA,
  SET_REGISTRATION,
  RESET_REG_DATA,
} as const;

/** What the registration screen does; this much of it is kept on the device. */
interface SavedRegisterBehaviour {
  /** The registration screen is in front: every change is saved. */
  readonly focused: boolean;
  /** 1 to `totalStep`; 0 until the screen has placed itself. */
  readonly step: number;
  readonly totalStep: number;
  readonly showPassword: boolean;
  /** A request of the current step is under way. */
  readonly performHttp: boolean;
  readonly ctaEnabled: boolean;
}

export interface RegisterBehaviour extends SavedRegisterBehaviour {
  /** Width of the bar that tells the step. */
  readonly progress: Animated.Value;
  /** Width and opacity of the bar that runs during a request. */
  readonly httpProgress: Animated.Value;
  readonly httpVisibility: Animated.Value;
}

export interface RegisterData {
  /** Set once the account exists. */
  readonly id_user: Id | null;
  readonly email: string | null;
  /** Lives here only, never on the device. */
  readonly password: string | null;
  readonly name: string | null;
  readonly id_city: Id | null;
  readonly city_name?: string;
  readonly profile_type: string | null;
  /** Base64, or an address where a picture couldn't be converted. */
  readonly profile_picture: string | null;
  readonly referral_code: string | null;
  readonly job_group_name: readonly string[] | null;
  readonly other_job_group_name?: string;
  readonly job_title: string | null;
  readonly company_name: string | null;
  readonly interest_name: readonly string[];
  readonly registered_via: string;
  readonly gender: string | null;
}

export interface RegisterState {
  readonly behaviour: RegisterBehaviour;
  readonly data: RegisterData;
}

/** A registration as it is kept on the device. */
export interface SavedRegistration {
  readonly behaviour: SavedRegisterBehaviour;
  readonly data: Omit<RegisterData, 'password'> & { readonly password?: string | null };
}

const TOTAL_STEPS = 7;

const orNull =
  <T>(read: (value: unknown) => T) =>
  (value: unknown): T | null =>
    optional(read)(value) ?? null;

/** Where a registration whose page isn't known goes on: the account is there, and from here back leads out of it. */
const VERIFICATION = 2;

/** Reads what the device kept, which may be of an older app. */
export const readSavedRegistration = recordOf<SavedRegistration>({
  behaviour: recordOf<SavedRegisterBehaviour>({
    focused: readFlag,
    step: (value) => readNumber(value, VERIFICATION),
    totalStep: (value) => readNumber(value, TOTAL_STEPS),
    showPassword: readFlag,
    performHttp: readFlag,
    ctaEnabled: readFlag,
  }),
  data: recordOf<SavedRegistration['data']>({
    id_user: orNull(readId),
    email: orNull(readText),
    password: () => undefined,
    name: orNull(readText),
    id_city: orNull(readId),
    city_name: optional(readText),
    profile_type: orNull(readText),
    profile_picture: orNull(readText),
    referral_code: orNull(readText),
    job_group_name: orNull(listOf(readText)),
    other_job_group_name: optional(readText),
    job_title: orNull(readText),
    company_name: orNull(readText),
    interest_name: listOf(readText),
    registered_via: readText,
    gender: orNull(readText),
  }),
});

export const registerDispatcher = {
  setFocus: (response: boolean) => ({ type: SET_REG_FOCUS, response }) as const,
  setStep: (response: number) => ({ type: SET_REG_STEP, response }) as const,
  setPasswordVisibility: (response: boolean) => ({ type: SET_REG_PASS_VISIBILITY, response }) as const,
  setPerformHttp: (response: boolean) => ({ type: SET_REG_PERFORM_HTTP, response }) as const,
  setCtaEnabled: (response: boolean) => ({ type: SET_REG_CTA_ENABLED, response }) as const,
  setData: (response: Partial<RegisterData>) => ({ type: SET_REG_DATA, response }) as const,
  resetData: () => ({ type: RESET_REG_DATA }) as const,
};

export const setRegistration = (response: SavedRegistration) => ({ type: SET_REGISTRATION, response }) as const;

const freshBars = () => ({
  progress: new Animated.Value(0),
  httpProgress: new Animated.Value(0),
  httpVisibility: new Animated.Value(0),
});

const initialState = (): RegisterState => ({
  behaviour: {
    focused: false,
    step: 0,
    totalStep: TOTAL_STEPS,
    showPassword: false,
    performHttp: false,
    ctaEnabled: false,
    ...freshBars(),
  },
  data: {
    id_user: null,
    email: null,
    password: null,
    name: null,
    id_city: null,
    profile_type: null,
    profile_picture: null,
    referral_code: null,
    job_group_name: null,
    job_title: null,
    company_name: null,
    interest_name: [],
    registered_via: '',
    gender: null,
  },
});

const behave = (state: RegisterState, change: Partial<SavedRegisterBehaviour>): RegisterState => ({
  ...state,
  behaviour: { ...state.behaviour, ...change },
});

export function registerReducer(
  state = initialState(),
  action: ActionOf<typeof registerDispatcher> | ReturnType<typeof setRegistration>,
): RegisterState {
  switch (action.type) {
    case SET_REG_FOCUS:
      return behave(state, { focused: action.response });
    case SET_REG_STEP:
      return behave(state, { step: action.response });
    case SET_REG_PASS_VISIBILITY:
      return behave(state, { showPassword: action.response });
    case SET_REG_PERFORM_HTTP:
      return behave(state, { performHttp: action.response });
    case SET_REG_CTA_ENABLED:
      return behave(state, { ctaEnabled: action.response });
    case SET_REG_DATA:
      return { ...state, data: { ...state.data, ...action.response } };
    case SET_REGISTRATION: {
      const { behaviour, data } = action.response;
      return { behaviour: { ...behaviour, ...freshBars() }, data: { ...data, password: data.password ?? null } };
    }
    case RESET_REG_DATA:
      return initialState();
    default:
      return state;
  }
}
