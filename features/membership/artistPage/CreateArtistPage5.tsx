import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';

import { CheckoutPage } from '../CheckoutPage';
import { onlyOnAndroid } from '../onlyOnAndroid';

const mapParams = (getParam: GetParam<'CreateArtistPage5'>) => ({ purchase: getParam('artistData', undefined) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;

/** The last step of creating an artist page: the payment. */
const CreateArtistPage5 = ({ purchase, userData, navigateBack, popToTop, navigateTo }: Props) => (
  <CheckoutPage
    purchase={purchase}
    phone={purchase?.phone}
    paymentType="promote_artist"
    userData={userData}
    onBack={navigateBack}
    onFinish={() => {
      if (popToTop()) navigateTo('NotificationStack');
    }}
  />
);

export default onlyOnAndroid(memberScreen<Props, Params>(CreateArtistPage5, mapParams));
