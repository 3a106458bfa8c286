import { View } from 'react-native';

import type { ProfileDetail } from '@/core/api/records/profileDetail';
import { firstName } from '@/core/util/firstName';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { ProfileSongHistorySection } from './ProfileSongHistorySection';

interface Props {
  profile: ProfileDetail;
  isMine: boolean;
  navigateTo: NavigateTo;
}

/**
 * One section for the songs that a member likes, and one for the songs that the member has played. Both are always empty,
 * because the service doesn't return these songs.
 */
export function ProfileHistory({ profile, isMine, navigateTo }: Props) {
  const name = firstName(profile.full_name);
  const shared = {
    isMine,
    emptyCta: 'Lihat Artist Spotlight',
    emptyCtaOnPress: () => navigateTo('ArtistSpotlightScreen'),
  };
  return (
    <View>
      <ProfileSongHistorySection
        {...shared}
        title="Lagu yang disukai"
        emptyIcon="heart"
        emptyTitle={isMine ? 'Belum ada lagu yang kamu sukai' : 'Belum ada lagu yang disukai'}
        emptyDescription={
          isMine
            ? 'Cek artist spotlight kami dan temukan lagu\nyang kamu sukai sekarang'
            : `${name} belum memilih lagu yang disukai`
        }
      />
      <ProfileSongHistorySection
        {...shared}
        title="Lagu yang diputar"
        emptyIcon="play"
        emptyTitle={isMine ? 'Kamu belum memutar lagu apapun' : 'Belum ada lagu yang dimainkan'}
        emptyDescription={
          isMine
            ? 'Cek artist spotlight kami dan temukan kumpulan\nlagu-lagu dari artist pilihan kami sekarang.'
            : `${name} belum memutar lagu`
        }
      />
    </View>
  );
}
