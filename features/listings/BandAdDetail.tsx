import { StyleSheet, View } from 'react-native';

import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import { GREY, GUN_METAL, WHITE } from '@/core/util/colors';
import { getUserIdFromLink } from '@/core/util/getUserIdFromLink';
import { WP1, WP2, WP3, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

import type { AdBodyProps } from './adBody';
import { AdDetail, AdSection, AdTextSection, placePress } from './AdSection';
import { BandSongs } from './BandSongs';
import { BandVideoItem } from './BandVideoItem';

const SITE_ICONS: Readonly<Record<string, string | undefined>> = {
  facebook: 'facebook-square',
  instagram: 'instagram',
  twitter: 'twitter',
  youtube: 'youtube-play',
};

/** The content of an artist page. */
export function BandAdDetail({ ads, onLinkPress, navigateTo }: AdBodyProps) {
  const { genre = [], location, members = [], song = [], video = [], social_media: sites = [] } = ads.additional_data;
  const openProfile = (idUser: string) => () => navigateTo('ProfileScreen', { idUser });
  return (
    <>
      <AdSection isCard>
        <Text role="heading" size="massive" weight={500} color={GUN_METAL}>
          {ads.title}
        </Text>
        <AdDetail label="Genres">{genre.join(', ')}</AdDetail>
        <AdDetail label="Location" onPress={placePress(location)}>
          {location?.name}
        </AdDetail>
        <AdDetail isUnderlined label="Created By" onPress={openProfile(ads.id_user)}>
          {ads.created_by}
        </AdDetail>
      </AdSection>
      {members.length > 0 && (
        <AdSection isCard title="Members">
          <View style={styles.members}>
            {members.map(({ name, link }, index) => (
              <Touchable
                key={`${index} ${name}`}
                gap={WP1}
                role={link ? 'button' : 'none'}
                disabled={!link}
                onPress={openProfile(getUserIdFromLink(link))}
                style={styles.member}
              >
                <Text size="mini" color={GREY}>
                  {index < members.length - 1 ? `${name},` : name}
                </Text>
              </Touchable>
            ))}
          </View>
        </AdSection>
      )}
      <View style={styles.songs}>
        <BandSongs songs={song} />
      </View>
      {video.length > 0 && (
        <AdSection isCard title="Video">
          {video.map((item) => (
            <BandVideoItem key={item.link} item={item} />
          ))}
        </AdSection>
      )}
      <AdTextSection isCard title={`About ${ads.title}`} html={ads.description} onLinkPress={onLinkPress} />
      {sites.length > 0 && (
        <AdSection isCard title="Find Us on">
          <View style={styles.sites}>
            {sites.map(({ name, link }) => (
              <Icon
                key={link}
                type="FontAwesome"
                name={SITE_ICONS[name] ?? 'link'}
                size={WP6}
                color={GREY}
                accessibilityLabel={name}
                onPress={() => NavigateToInternalBrowser({ url: link })}
              />
            ))}
          </View>
        </AdSection>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  members: { flexDirection: 'row', flexWrap: 'wrap', gap: WP1, marginVertical: -WP1 },
  // If the names of the members need several lines, this padding makes the lines about as far apart as the artist's details
  // at the top of the page.
  member: { paddingVertical: WP2 },
  songs: { marginBottom: WP2, paddingBottom: WP2, backgroundColor: WHITE },
  // The gap is wide enough to tap each icon with a finger.
  sites: { flexDirection: 'row', gap: WP6 + WP3, paddingVertical: WP2 },
});
