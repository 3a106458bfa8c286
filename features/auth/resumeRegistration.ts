import { getCity } from '@/core/api/endpoints/pickLists';
import { isAccepted } from '@/core/api/envelope';
import type { UserRecord } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { setRegistration } from '@/core/store/register';
import { appStore } from '@/core/store/store';
import { getBase64 } from '@/core/util/base64';
import type { Id } from '@/core/util/read';
import { withTimeout } from '@/core/util/withTimeout';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';

import { resumedStep } from './resumedStep';

const PICTURE_TIMEOUT_MS = 5000;

/** Returns the picture as a data URL. If the download takes too long or fails, returns the unchanged `url`. */
const loadPicture = async (url: string): Promise<string> =>
  (await withTimeout(getBase64(url), PICTURE_TIMEOUT_MS).catch(() => null)) ?? url;

async function fetchCityName(idCity: Id): Promise<string> {
  const response = await sendRequest(getCity, { offset: 0 });
  const city = isAccepted(response) ? response.result.find(({ id_city }) => id_city === idCity) : undefined;
  return city?.city_name ?? '';
}

/**
 * Opens the registration for a member who has signed in but has never finished it. The form already contains their earlier
 * input.
 */
export async function resumeRegistration(
  member: UserRecord,
  isByEmail: boolean,
  { navigateTo, isUnmounted }: Pick<EnhancedScreenProps, 'navigateTo' | 'isUnmounted'>,
): Promise<void> {
  const { id_user = null, id_city = null, email = null, full_name = null, profile_type = null, profile_picture } = member;
  const [picture, city_name] = await Promise.all([
    profile_picture ? loadPicture(profile_picture) : null,
    id_city ? fetchCityName(id_city) : '',
  ]);

  // If the member has closed the sign-in while the picture and the city were being loaded, don't open the registration.
  if (isUnmounted()) return;

  const { behaviour, data } = appStore.getState().register;
  appStore.dispatch(
    setRegistration({
      behaviour: { ...behaviour, step: resumedStep(member, isByEmail) },
      data: {
        ...data,
        id_user,
        id_city,
        city_name,
        email,
        name: full_name,
        profile_type,
        profile_picture: picture,
        ...(isByEmail ? {} : { registered_via: member.registered_via ?? '', gender: member.gender ?? null }),
      },
    }),
  );
  navigateTo('RegisterV3');
}
