import { REDDISH } from '@/core/util/colors';
import { ModalMessageView } from '@/ui/kit/dialogs/ModalMessageView';
import { openAboveFirst } from '@/ui/kit/screen/openAboveFirst';
import type { ScreenNavigation } from '@/ui/kit/screen/screenProps';

interface Props {
  /** Why the service didn't take the claim; missing while it hasn't refused any. */
  reason?: string;
  navigation: ScreenNavigation;
  onClose: () => void;
}

/** A refused claim leads back to the rewards. */
export const ClaimRefused = ({ reason, navigation, onClose }: Props) => (
  <ModalMessageView
    isVisible={reason !== undefined}
    toggleModal={onClose}
    title="Sorry"
    subtitle={reason}
    buttonPrimaryText="Back to My Rewards"
    buttonPrimaryBgColor={REDDISH}
    buttonPrimaryAction={() => openAboveFirst({ navigation }, { name: 'MyRewardScreen' })}
  />
);
