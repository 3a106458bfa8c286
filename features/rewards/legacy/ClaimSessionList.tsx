import { StyleSheet, View } from 'react-native';

import { appStore } from '@/core/store/store';
import { voucherDispatcher } from '@/core/store/voucher';
import { WP90 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/pictures/Image';
import { SessionCard } from '@/ui/widgets/cards/SessionCard';

import { createClaimList } from './createClaimList';

const PICTURE_RATIO = 2.5;

/** Lets the member choose a live session. The claimed reward is a free ticket for this session. */
export default createClaimList({
  title: 'Session list',
  query: (feature) => ({
    status: 'active',
    category: 'vm_session',
    session_type: feature.includes('special_edition') ? 'special' : 'standard',
  }),
  count: ' 1 session ',
  closing: 'to get free 1 ticket',
  renderItem: (session, isSelected) => <SessionCard ads={session} loading={false} isSelected={isSelected} showButton={false} />,
  empty: 'It’s empty here,\n coming soon on next session.',
  renderPicture: ({ image }) => (
    <View style={styles.picture}>
      <Image source={{ uri: image }} size={WP90} imageStyle={styles.poster} />
    </View>
  ),
  action: 'Get Free 1 Ticket',
  opens: 'SessionRegisterForm',
  // Pass the voucher to the registration form, which reads it from the Redux store.
  onClaimed: (voucher) => {
    if (voucher) appStore.dispatch(voucherDispatcher.voucherSet(voucher));
  },
});

const styles = StyleSheet.create({
  picture: { height: WP90 / PICTURE_RATIO, overflow: 'hidden' },
  // Moves the square poster up, so that its title is in the visible part. `SessionCard` does the same.
  poster: { marginTop: -WP90 / 10 },
});
