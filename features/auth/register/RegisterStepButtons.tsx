import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { postRegisterV3SetupProfile, postRegisterV3Skip } from '@/core/api/endpoints/auth';
import type { RootState } from '@/core/store/rootReducer';
import { SHIP_GREY } from '@/core/util/colors';
import { WP4 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { MainButton } from '@/ui/kit/buttons/MainButton';

import { profileRequest } from './profileRequest';
import { registrationData, setCtaEnabled, setStep } from './registration';
import { sendStep } from './sendStep';
import { STEP } from './steps';

async function skip(): Promise<void> {
  const data = registrationData();
  // The request that skips the remaining steps can't contain a photo. So if the member has just chosen one, save the profile
  // first. In a resumed registration, `gender` may be `null`. Don't send `null`, because it could replace the gender that the
  // service has stored.
  const profile = { ...profileRequest(data), gender: data.gender ?? undefined };
  if (data.hasNewPhoto && !(await sendStep(postRegisterV3SetupProfile, profile))) return;
  const { id_user } = data;
  if (id_user && (await sendStep(postRegisterV3Skip, { id_user }))) setStep(STEP.welcome);
}

interface Props {
  /** The number of the page that contains these buttons. */
  page: number;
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
export function RegisterStepButtons({ page, text, isComplete, onPress, isBusy, canSkip = false }: Props) {
  const { step, performHttp } = useSelector(({ register }: RootState) => register.behaviour);
  // `ctaEnabled` in the Redux store belongs to the visible page. The other pages are mounted, too, but must not change it.
  const isVisible = step === page;
  useEffect(() => {
    if (isVisible) setCtaEnabled(isComplete);
  }, [isVisible, isComplete]);

  return (
    <View style={styles.buttons}>
      <MainButton text={text} isBusy={isBusy} disabled={!isComplete || performHttp} onPress={onPress} />
      {canSkip ? (
        <ButtonV2
          text="Skip"
          textSize="mini"
          textWeight={400}
          textColor={SHIP_GREY}
          borderWidth={0}
          disabled={performHttp}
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
