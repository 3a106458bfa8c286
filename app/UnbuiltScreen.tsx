import { useRoute } from '@react-navigation/native';

import { WP60 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/Button';
import { Container } from '@/ui/kit/Container';
import { EmptyV3 } from '@/ui/kit/EmptyV3';
import { MessageBar } from '@/ui/kit/MessageBar';

import { useWayBack } from './useWayBack';

/** "ProfileFollowScreen" reads "Profile Follow". */
const titleOf = (route: string): string =>
  route.replace(/(Screen)?(NoTab)?$/, '').replace(/([a-z])([A-Z0-9])/g, '$1 $2');

/** Drawn for a route whose feature isn't built yet. */
export default function UnbuiltScreen() {
  const route = useRoute();
  const goBack = useWayBack();
  return (
    <Container>
      <MessageBar />
      <EmptyV3
        title={titleOf(route.name)}
        message="Halaman ini sedang kami siapkan"
        actions={
          goBack && (
            <Button
              text="Kembali"
              textSize="mini"
              width={WP60}
              shadow="none"
              velumo
              rounded
              centered
              onPress={goBack}
            />
          )
        }
      />
    </Container>
  );
}
