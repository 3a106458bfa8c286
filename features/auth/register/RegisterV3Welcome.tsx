import { StyleSheet, View } from 'react-native';

import { HP12, WP6 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/pictures/Image';

import { RegisterStepButtons } from './RegisterStepButtons';
import { RegisterStepLayout } from './RegisterStepLayout';
import { setStep } from './registration';
import { STEP } from './steps';
import { StepTitle } from './StepTitle';

const DONE = require('@/assets/images/congratulation.png');

export const RegisterV3Welcome = () => (
  <RegisterStepLayout>
    <Image source={DONE} size="ultraMassive" style={styles.picture} />
    <StepTitle
      centered
      title="Profil kamu berhasil dibuat"
      subtitle={'Selamat datang di Velumo!. Mulai interaksi,\nbangun koneksi, dan kolaborasimu disini'}
    />
    <View style={styles.start}>
      <RegisterStepButtons isComplete text="Mulai Sekarang" onPress={() => setStep(STEP.finish)} />
    </View>
  </RegisterStepLayout>
);

const styles = StyleSheet.create({
  picture: { marginTop: HP12, marginBottom: WP6 },
  start: { alignSelf: 'center' },
});
