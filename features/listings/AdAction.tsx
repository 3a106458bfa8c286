import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import type { UserRecord } from '@/core/api/records/userRecord';
import { joinCollaboration } from '@/core/services/chat/openConversation';
import { getNotifMappingAction } from '@/core/services/linking/routeMapping';
import { NavigationService } from '@/core/services/navigationService';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import { GREY_WARM, GUN_METAL } from '@/core/util/colors';
import { currencyFormatter } from '@/core/util/money';
import { restrictedAction } from '@/core/util/restrictedAction';
import { WP3 } from '@/core/util/sizes';
import { BottomBar } from '@/ui/kit/buttons/BottomBar';
import { BrandButton } from '@/ui/kit/buttons/BrandButton';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  ads: AdRecord;
  userData: UserRecord;
  navigateTo: NavigateTo;
  setLoading: (isLoading: boolean) => void;
}

const isFollowable = ({ additional_data: { redirect } }: AdRecord) =>
  !!redirect && (redirect.internal_link === 'false' || redirect.link !== '');

async function followRedirect({ additional_data: { redirect } }: AdRecord) {
  if (!redirect) return;
  if (redirect.internal_link === 'false') return NavigateToInternalBrowser({ url: redirect.link });
  const target = await getNotifMappingAction({ url_mobile: 'internal_link', url: redirect.link });
  if (target?.to) NavigationService.push(target.to, target.payload);
}

function VenueBar({ ads, navigateTo }: Props) {
  const { price, redirect } = ads.additional_data;
  return (
    <View style={styles.venue}>
      {price && (
        <Text size="small" weight={500} color={GUN_METAL} style={styles.price}>
          {`${price.currency} ${currencyFormatter(price.value)}`}
          {price.time ? (
            <Text size="mini" color={GREY_WARM}>
              {` /${price.time}`}
            </Text>
          ) : null}
        </Text>
      )}
      <View style={price ? styles.button : styles.price}>
        <BrandButton text={redirect?.name || 'Book'} onPress={() => navigateTo('VenueBookingScreen', { venue: ads })} />
      </View>
    </View>
  );
}

function renderAction(props: Props) {
  const { ads, userData, navigateTo, setLoading } = props;
  switch (ads.category) {
    case 'announcement':
    case 'vm_announcement':
      return (
        isFollowable(ads) && (
          <BrandButton
            text="Selengkapnya"
            onPress={restrictedAction({ action: () => void followRedirect(ads), userData, navigateTo })}
          />
        )
      );
    case 'collaboration': {
      const isOwn = !!userData.id_user && userData.id_user === ads.id_user;
      const join = () => void joinCollaboration({ userData, navigateTo, setLoading }, ads);
      return <BrandButton text={isOwn ? "It's you" : 'Join to Collaboration'} disable={isOwn} onPress={join} />;
    }
    case 'venue':
      return <VenueBar {...props} />;
    default:
      return null;
  }
}

/** The button at the bottom of a listing's page, e.g. for booking a venue. Most categories have no such button. */
export function AdAction(props: Props) {
  const action = renderAction(props);
  return action ? <BottomBar>{action}</BottomBar> : null;
}

const styles = StyleSheet.create({
  // With a large font size, the button wraps below the price.
  venue: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: WP3 },
  price: { flexGrow: 1, flexShrink: 1 },
  button: { maxWidth: '100%' },
});
