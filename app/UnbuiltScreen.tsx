import { useNavigation, useRoute } from '@react-navigation/native';

import { WP60 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/Button';
import { Container } from '@/ui/kit/Container';
import { EmptyV3 } from '@/ui/kit/EmptyV3';

import { authRoutes } from './routes';

/** "ProfileFollowScreen" reads "Profile Follow". */
const titleOf = (route: string): string =>
  route.replace(/(Screen)?(NoTab)?$/, '').replace(/([a-z])([A-Z0-9])/g, '$1 $2');

/** Drawn for a route whose feature isn't built yet. */
export default function UnbuiltScreen() {
  const navigation = useNavigation();
  const route = useRoute();
  // Behind a tab's first screen lies only another tab.
  const isFirstOfTab = navigation.getState()?.index === 0 && navigation.getParent()?.getState()?.type === 'tab';
  // A member with an older registration has nothing behind its steps but the app itself.
  const isRegistration = route.name in authRoutes;
  const _leave = () => (isRegistration ? navigation.getParent()?.goBack() : navigation.goBack());
  return (
    <Container>
      <EmptyV3
        title={titleOf(route.name)}
        message="Halaman ini sedang kami siapkan"
        actions={
          isFirstOfTab ? undefined : (
            <Button
              text={isRegistration ? 'Lanjut ke Velumo' : 'Kembali'}
              textSize="mini"
              width={WP60}
              shadow="none"
              velumo
              rounded
              centered
              onPress={_leave}
            />
          )
        }
      />
    </Container>
  );
}
