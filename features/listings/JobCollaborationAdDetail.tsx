import { StyleSheet, View } from 'react-native';

import { GREY, GUN_METAL } from '@/core/util/colors';
import { toNormalDate } from '@/core/util/dates';
import { getUserIdFromLink } from '@/core/util/getUserIdFromLink';
import { WP2 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Text } from '@/ui/kit/texts/Text';

import type { AdBodyProps } from './adBody';
import { AdDetail, AdSection, AdTextSection, placePress } from './AdSection';

/** The content of a listing by a member who needs a musician on certain dates. */
export function JobCollaborationAdDetail({ ads, onLinkPress, navigateTo }: AdBodyProps) {
  const { date, location, requested_by: requester, specification } = ads.additional_data;
  const days = [date?.start, date?.end].map((day) => toNormalDate(day)).filter(Boolean);
  const openRequester = () => requester && navigateTo('ProfileScreen', { idUser: getUserIdFromLink(requester.link) });
  return (
    <>
      <AdSection>
        <Text role="heading" size="large" weight={500} color={GUN_METAL}>
          {ads.title}
        </Text>
        <AdDetail icon="calendar-blank">{days.join(' - ')}</AdDetail>
        <AdDetail icon="map-marker" onPress={placePress(location)}>
          {location?.name}
        </AdDetail>
        {requester && (
          <Touchable gap={WP2} disabled={!requester.link} onPress={openRequester} style={styles.requester}>
            <Avatar image={requester.image} size="mini" />
            <View style={styles.name}>
              <Text size="mini" color={GREY}>
                {`Requested by ${requester.name}`}
              </Text>
            </View>
          </Touchable>
        )}
      </AdSection>
      <AdTextSection title="Description" html={ads.description} onLinkPress={onLinkPress} />
      <AdTextSection title="Specification" html={specification} onLinkPress={onLinkPress} />
    </>
  );
}

const styles = StyleSheet.create({
  requester: { flexDirection: 'row', alignItems: 'center', gap: WP2 },
  name: { flex: 1 },
});
