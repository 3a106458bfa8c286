import type { ProfileDetail } from '@/core/api/records/profileDetail';
import { openMail } from '@/core/services/opening/openMail';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { MenuOptions } from '@/ui/kit/menus/MenuOptions';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { ACTION_STYLE } from './actionStyle';

interface Props {
  profile: ProfileDetail;
  navigateTo: NavigateTo;
  /** Of its button. */
  color?: string;
}

/** Glyphs of the Material Community font; any other channel is a page like the member's own. */
const ICONS: Readonly<Record<string, string | undefined>> = {
  instagram: 'instagram',
  twitter: 'twitter',
  youtube: 'youtube',
  facebook: 'facebook',
  email: 'email',
};

/** Where else one finds a member. */
export const ContactSheet = ({ profile, navigateTo, color }: Props) => (
  <MenuOptions
    triggerComponent={(open) => <ButtonV2 text="Contact" color={color} style={ACTION_STYLE.button} onPress={open} />}
    options={Object.entries(profile.contact).map(([channel, address]) => ({
      title: address,
      titleSize: 'mini',
      iconName: ICONS[channel] ?? 'web',
      onPress: () => {
        if (channel === 'email') void openMail(address);
        else navigateTo('BrowserScreenNoTab', { url: address });
      },
    }))}
  />
);
