import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { postRegisterV3Skip } from '@/core/api/endpoints/auth';
import type { RootState } from '@/core/store/rootReducer';
import { SHIP_GREY } from '@/core/util/colors';
import { WP4 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { MainButton } from '@/ui/kit/buttons/MainButton';

import { registrationData, setStep } from './registration';
import { sendStep } from './sendStep';
import { STEP } from './steps';

async function skip(): Promise<void> {
  const { id_user } = registrationData();
  if (id_user && (await sendStep(postRegisterV3Skip, { id_user }))) setStep(STEP.welcome);
}

interface Props {
  text: string;
  /** True if the member has filled in everything that this page requires. */
  isComplete: boolean;
  onPress: () => void;
  /** Shows a spinner in the main button while its action is running. */
  isBusy?: boolean;
  /** Shows the button "Skip", which skips the rest of the registration. */
  canSkip?: boolean;
}

/** The buttons at the end of a registration page. */
export function RegisterStepButtons({ text, isComplete, onPress, isBusy, canSkip = false }: Props) {
  const isSending = useSelector(({ register }: RootState) => register.behaviour.performHttp);
  return (
    <View style={styles.buttons}>
      <MainButton text={text} isBusy={isBusy} disabled={!isComplete || isSending} onPress={onPress} />
      {canSkip ? (
        <ButtonV2
          text="Skip"
          textSize="mini"
          textWeight={400}
          textColor={SHIP_GREY}
          borderWidth={0}
          disabled={isSending}
          style={styles.skip}
          onPress={() => void skip()}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { marginTop: WP4 },
  skip: { minHeight: 46 },
});
