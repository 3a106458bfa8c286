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
 * Used after a lost response. If the member can sign in with the e-mail address and the password, the request has succeeded.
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
export const changePassword = idempotentCreate(postForgotNewPassword, checkByLogin);

/** For a signed-in member who enters the current password. For a forgotten password, use `changePassword`. */
export const updatePassword = idempotentCreate(postProfileUpdatePassword, {
  fetchExisting: ({ new_password: password }) =>
    checkByLogin.fetchExisting({ email: appStore.getState().auth.user.email ?? '', password }),
  scopeOf: ({ new_password: password }) => password,
});
