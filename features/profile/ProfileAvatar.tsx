import type { ComponentProps } from 'react';

import type { ProfileDetail } from '@/core/api/records/profileDetail';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

interface Props extends Pick<ComponentProps<typeof Avatar>, 'isProfile' | 'size' | 'style' | 'verifiedStatus'> {
  profile: ProfileDetail;
  navigateTo: NavigateTo;
}

/** The picture at the top of a profile. A tap shows it in full size. */
export function ProfileAvatar({ profile: { profile_picture: url, full_name: title }, navigateTo, ...avatarProps }: Props) {
  const _zoomAvatar = () => navigateTo('GalleryScreen', { images: [{ url, title }] });
  return (
    <Avatar {...avatarProps} image={url} onPress={url ? _zoomAvatar : undefined} accessibilityLabel={`Foto profil ${title}`} />
  );
}
