import { useNavigation, useRoute } from '@react-navigation/native';
import { useSelector } from 'react-redux';

import type { RootState } from '@/core/store/rootReducer';
import { WP60 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/Button';
import { Container } from '@/ui/kit/Container';
import { EmptyV3 } from '@/ui/kit/EmptyV3';
import { MessageBar } from '@/ui/kit/MessageBar';

import { authRoutes } from './routes';
import { useWayBack } from './useWayBack';

/** "ProfileFollowScreen" reads "Profile Follow". */
const titleOf = (route: string): string =>
  route.replace(/(Screen)?(NoTab)?$/, '').replace(/([a-z])([A-Z0-9])/g, '$1 $2');

/** Drawn for a route whose feature isn't built yet. */
export default function UnbuiltScreen() {
  const navigation = useNavigation();
  const route = useRoute();
  const goBack = useWayBack();
  const ownName = useSelector((state: RootState) => state.auth.user.full_name);
  // The tab's own first screen, which no parameters lead to another member's profile.
  const isOwnProfile = route.name === 'ProfileScreen' && !route.params;
  // A member with an older registration has nothing behind its steps but the app itself.
  const isRegistration = route.name in authRoutes;
  const leave = isRegistration ? () => navigation.getParent()?.goBack() : goBack;
  return (
    <Container>
      <MessageBar />
      <EmptyV3
        title={(isOwnProfile && ownName) || titleOf(route.name)}
        message="Halaman ini sedang kami siapkan"
        actions={
          leave && (
            <Button
              text={isRegistration ? 'Lanjut ke Velumo' : 'Kembali'}
              textSize="mini"
              width={WP60}
              shadow="none"
              velumo
              rounded
              centered
              onPress={leave}
            />
          )
        }
      />
    </Container>
  );
}
