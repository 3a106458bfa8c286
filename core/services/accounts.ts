import { postForgotNewPassword, postLogin, postRegister_v2, postRegisterV3 } from '@/core/api/endpoints/auth';
import { postProfileUpdatePassword } from '@/core/api/endpoints/profile';
import { mapResult } from '@/core/api/envelope';
import type { UserRecord } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { appStore } from '@/core/store/store';

import { idempotentCreate } from './idempotentCreate';

interface Login {
  email: string;
  password: string;
}

/**
 * Checks after a lost response whether the account was created or the password was changed. If the member can sign in with
 * the e-mail address and the new password, the request has succeeded.
 */
const checkByLogin = {
  fetchExisting: async (login: Login) =>
    mapResult(await sendRequest(postLogin, { email: login.email, password: login.password }), (member) =>
      member.id_user ? [member] : [],
    ),
  resultOf: (member: UserRecord) => member,
  scopeOf: ({ email, password }: Login) => `${email} ${password}`,
};

export const createAccount = idempotentCreate(postRegisterV3, checkByLogin);
export const createLegacyAccount = idempotentCreate(postRegister_v2, checkByLogin);
export const resetPassword = idempotentCreate(postForgotNewPassword, checkByLogin);

/**
 * Changes the password of a signed-in member, who also has to enter the current one. For a forgotten password, use
 * `resetPassword`.
 */
export const updatePassword = idempotentCreate(postProfileUpdatePassword, {
  fetchExisting: ({ new_password: password }) =>
    checkByLogin.fetchExisting({ email: appStore.getState().auth.user.email ?? '', password }),
  scopeOf: ({ new_password: password }) => password,
});
