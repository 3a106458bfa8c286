import { bindActionCreators } from 'redux';

import { registerDispatcher } from '@/core/store/register';
import type { RegisterData } from '@/core/store/register';
import { appStore } from '@/core/store/store';

/** Returns the new member's current input on all pages, and the id of their account. */
export const registrationData = (): RegisterData => appStore.getState().register.data;

/** Change the registration in the Redux store. The functions of `registerDispatcher` only create the actions. */
export const { resetData, setData, setFocus, setPerformHttp, setStep } = bindActionCreators(
  registerDispatcher,
  appStore.dispatch,
);
