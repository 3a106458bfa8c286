import { StyleSheet, View } from 'react-native';

import { GREY, GUN_METAL, PALE_BLUE_TWO, WHITE } from '@/core/util/colors';
import { toNormalDate } from '@/core/util/dates';
import { WP1, WP2, WP27, WP3, WP4, WP6 } from '@/core/util/sizes';
import { Divider } from '@/ui/kit/layout/Divider';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

import type { AdBodyProps } from './adBody';
import { AdDetail, AdSection, AdTextSection } from './AdSection';

/**
 * Shows a collaboration that was opened with a link. If the member selects a collaboration in a list of the app,
 * `CollaborationPreview` opens instead.
 */
export function CollaborationAdDetail({ ads, onLinkPress, navigateTo }: AdBodyProps) {
  const {
    created_by: author,
    profile_picture: picture,
    additional_data: { date, location, profession = [], specification },
  } = ads;
  const openAuthor = () => navigateTo('ProfileScreen', { idUser: ads.id_user });
  return (
    <>
      <View style={styles.header}>
        <Image
          isPerson
          centered={false}
          source={{ uri: picture }}
          size={WP27}
          style={styles.author}
          imageStyle={styles.picture}
        />
        <View style={styles.details}>
          <Text role="heading" size="large" weight={500} color={GUN_METAL}>
            {ads.title}
          </Text>
          <AdDetail>{toNormalDate(date?.start, true)}</AdDetail>
          <AdDetail>{location?.name}</AdDetail>
          <AdDetail isUnderlined onPress={openAuthor}>
            {author && `Posted by ${author}`}
          </AdDetail>
        </View>
      </View>
      <Divider color={PALE_BLUE_TWO} />
      <AdSection title="Role Needed">
        <View style={styles.chips}>
          {profession.map(({ name }) => (
            <View key={name} style={styles.chip}>
              <Text size="xmini" color={GREY}>
                {name}
              </Text>
            </View>
          ))}
        </View>
      </AdSection>
      <AdTextSection title={`About ${author}`.trim()} html={ads.description} onLinkPress={onLinkPress} />
      <AdTextSection title="Description" html={specification} onLinkPress={onLinkPress} />
    </>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', gap: WP3, paddingHorizontal: WP4, paddingBottom: WP3 },
  author: { marginTop: -WP6 },
  picture: { borderRadius: 8, borderWidth: 2, borderColor: WHITE },
  details: { flex: 1, paddingTop: WP2 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: WP2 },
  chip: { paddingHorizontal: WP3, paddingVertical: WP1, borderWidth: 1, borderColor: PALE_BLUE_TWO, borderRadius: 20 },
});
