import type { ProfileDetail } from '@/core/api/records/profileDetail';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import { openMail } from '@/core/services/opening/openMail';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { MenuOptions } from '@/ui/kit/menus/MenuOptions';

import { ACTION_STYLE } from './actionStyle';

interface Props {
  profile: ProfileDetail;
  /** The background colour of the button. */
  color?: string;
}

/**
 * Maps the kinds of contacts in `profile.contact` to the names of their icons in the Material Community font. Kinds that are
 * missing here, such as websites, have the icon "web".
 */
const ICONS: Readonly<Record<string, string | undefined>> = {
  instagram: 'instagram',
  twitter: 'twitter',
  youtube: 'youtube',
  facebook: 'facebook',
  email: 'email',
};

/** A button that opens a list of ways to contact the member, e.g. by e-mail or on social media. */
export const ContactSheet = ({ profile, color }: Props) => (
  <MenuOptions
    triggerComponent={(open) => <ButtonV2 text="Contact" color={color} style={ACTION_STYLE.button} onPress={open} />}
    options={Object.entries(profile.contact).map(([channel, address]) => ({
      title: address,
      titleSize: 'mini',
      iconName: ICONS[channel] ?? 'web',
      onPress: () => {
        if (channel === 'email') void openMail(address);
        else NavigateToInternalBrowser({ url: address });
      },
    }))}
  />
);
