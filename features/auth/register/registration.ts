import { bindActionCreators } from 'redux';

import { registerDispatcher } from '@/core/store/register';
import type { RegisterData } from '@/core/store/register';
import { appStore } from '@/core/store/store';

/** Returns the new member's current input on all pages, and the id of their account. */
export const registrationData = (): RegisterData => appStore.getState().register.data;

/** Functions that change the registration in the Redux store. Contrary to `registerDispatcher`, they dispatch the action. */
export const { resetData, setCtaEnabled, setData, setFocus, setPasswordVisibility, setPerformHttp, setStep } = bindActionCreators(
  registerDispatcher,
  appStore.dispatch,
);
