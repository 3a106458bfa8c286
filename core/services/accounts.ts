import { postForgotNewPassword, postLogin, postRegister_v2, postRegisterV3 } from '@/core/api/endpoints/auth';
import { postProfileUpdatePassword } from '@/core/api/endpoints/profile';
import { mapResult } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { appStore } from '@/core/store/store';

import { idempotentSend } from './changes/idempotentCreate';

interface Login {
  email: string;
  password: string;
}

/**
 * Checks after a lost response whether the account was created or the password was changed. If the member can sign in with
 * the e-mail address and the new password, the request has succeeded.
 */
const checkByLogin = {
  fetchResult: async ({ email, password }: Login) =>
    mapResult(await sendRequest(postLogin, { email, password }), (member) => (member.id_user ? member : undefined)),
  targetOf: ({ email, password }: Login) => `${email} ${password}`,
};

export const createAccount = idempotentSend(postRegisterV3, checkByLogin);
export const createLegacyAccount = idempotentSend(postRegister_v2, checkByLogin);
export const resetPassword = idempotentSend(postForgotNewPassword, checkByLogin);

/**
 * Changes the password of a signed-in member, who also has to enter the current one. For a forgotten password, use
 * `resetPassword`.
 */
export const updatePassword = idempotentSend(postProfileUpdatePassword, {
  fetchResult: ({ new_password: password }) =>
    checkByLogin.fetchResult({ email: appStore.getState().auth.user.email ?? '', password }),
  targetOf: ({ new_password: password }) => password,
});
