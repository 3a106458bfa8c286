import type { RegisterData } from '@/core/store/register';
import { stringBase64ToContent } from '@/core/util/base64';

/** Returns the body of the request that saves the new member's profile, without a referral code. */
export const profileRequest = (data: RegisterData) => ({
  id_user: data.id_user ?? undefined,
  name: data.name?.trim() ?? '',
  id_city: data.id_city,
  gender: data.gender,
  profile_type: data.profile_type,
  profile_picture: data.profile_picture && stringBase64ToContent(data.profile_picture),
  referral_code: null,
});
