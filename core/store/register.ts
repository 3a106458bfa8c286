import { TOTAL_STEPS } from '@/core/storage/savedRegistration';
import type { SavedRegisterBehaviour, SavedRegistration, SavedRegistrationData } from '@/core/storage/savedRegistration';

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

export interface RegisterData extends SavedRegistrationData {
  /** Only kept in memory, and never stored on the device. */
  readonly password: string | null;
}

export interface RegisterState {
  readonly behaviour: SavedRegisterBehaviour;
  readonly data: RegisterData;
}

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

const initialState = (): RegisterState => ({
  behaviour: {
    focused: false,
    step: 0,
    totalStep: TOTAL_STEPS,
    showPassword: false,
    performHttp: false,
    ctaEnabled: false,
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

const changeBehaviour = (state: RegisterState, change: Partial<SavedRegisterBehaviour>): RegisterState => ({
  ...state,
  behaviour: { ...state.behaviour, ...change },
});

export function registerReducer(
  state = initialState(),
  action: ActionOf<typeof registerDispatcher> | ReturnType<typeof setRegistration>,
): RegisterState {
  switch (action.type) {
    case SET_REG_FOCUS:
      return changeBehaviour(state, { focused: action.response });
    case SET_REG_STEP:
      return changeBehaviour(state, { step: action.response });
    case SET_REG_PASS_VISIBILITY:
      return changeBehaviour(state, { showPassword: action.response });
    case SET_REG_PERFORM_HTTP:
      return changeBehaviour(state, { performHttp: action.response });
    case SET_REG_CTA_ENABLED:
      return changeBehaviour(state, { ctaEnabled: action.response });
    case SET_REG_DATA:
      return { ...state, data: { ...state.data, ...action.response } };
    case SET_REGISTRATION: {
      const { behaviour, data } = action.response;
      return { behaviour, data: { ...data, password: data.password ?? null } };
    }
    case RESET_REG_DATA:
      return initialState();
    default:
      return state;
  }
}
