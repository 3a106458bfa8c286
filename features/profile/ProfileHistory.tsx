import { View } from 'react-native';

import type { ProfileDetail } from '@/core/api/records/profileDetail';
import { firstName } from '@/core/util/firstName';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { ProfileSection } from './ProfileSection';
import { SectionButton } from './SectionButton';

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
  const link = isMine && <SectionButton text="Lihat Artist Spotlight" onPress={() => navigateTo('ArtistSpotlightScreen')} />;
  return (
    <View>
      <ProfileSection
        title="Lagu yang disukai"
        items={[]}
        icon="heart"
        emptyTitle={isMine ? 'Belum ada lagu yang kamu sukai' : 'Belum ada lagu yang disukai'}
        emptyText={
          isMine
            ? 'Cek artist spotlight kami dan temukan lagu\nyang kamu sukai sekarang'
            : `${name} belum memilih lagu yang disukai`
        }
        emptyActions={link}
      />
      <ProfileSection
        title="Lagu yang diputar"
        items={[]}
        icon="play"
        emptyTitle={isMine ? 'Kamu belum memutar lagu apapun' : 'Belum ada lagu yang dimainkan'}
        emptyText={
          isMine
            ? 'Cek artist spotlight kami dan temukan kumpulan\nlagu-lagu dari artist pilihan kami sekarang.'
            : `${name} belum memutar lagu`
        }
        emptyActions={link}
      />
    </View>
  );
}
