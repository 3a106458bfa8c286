import { REDDISH } from '@/core/util/colors';
import { ModalMessageView } from '@/ui/kit/dialogs/ModalMessageView';
import { replaceFlow } from '@/ui/kit/screen/replaceFlow';
import type { ScreenNavigation } from '@/ui/kit/screen/screenProps';

interface Props {
  /** The message of the service. `undefined` unless it has refused a claim. */
  refusal?: string;
  navigation: ScreenNavigation;
  onClose: () => void;
}

/** Tells the member why a claim was refused. The button leads back to the rewards. */
export const ClaimRefused = ({ refusal, navigation, onClose }: Props) => (
  <ModalMessageView
    isVisible={refusal !== undefined}
    toggleModal={onClose}
    title="Sorry"
    subtitle={refusal}
    buttonPrimaryText="Back to My Rewards"
    buttonPrimaryBgColor={REDDISH}
    buttonPrimaryAction={() => replaceFlow({ navigation }, { name: 'MyRewardScreen' })}
  />
);
