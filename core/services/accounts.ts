import { ask } from '@/core/api/ask';
import { postForgotNewPassword, postLogin, postRegister_v2, postRegisterV3 } from '@/core/api/endpoints/accounts';
import { postProfileUpdatePassword } from '@/core/api/endpoints/members';
import { mapResult } from '@/core/api/envelope';
import type { UserRecord } from '@/core/api/records/userRecord';
import { appStore } from '@/core/store/store';

import { sendOnce } from './sendOnce';

interface Login {
  email: string;
  password: string;
}

/** When the answer is lost, signing in tells whether an address has got this password. */
const byLogin = {
  look: async (login: Login) =>
    mapResult(await ask(postLogin, { email: login.email, password: login.password }), (member) => (member.id_user ? [member] : [])),
  resultOf: (member: UserRecord) => member,
  placeOf: ({ email, password }: Login) => `${email} ${password}`,
};

export const createAccount = sendOnce(postRegisterV3, byLogin);
export const createOlderAccount = sendOnce(postRegister_v2, byLogin);
export const changePassword = sendOnce(postForgotNewPassword, byLogin);

/** For a member who knows the old one, and whose address the service knows. */
export const updatePassword = sendOnce(postProfileUpdatePassword, {
  look: ({ new_password: password }) => byLogin.look({ email: appStore.getState().auth.user.email ?? '', password }),
  placeOf: ({ new_password: password }) => password,
});
