import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { GREY_DISABLE, NAVY_DARK } from '@/core/util/colors';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { italic } from '@/ui/kit/texts/fonts';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  question: string;
  link: string;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** A question with a link, for example "Belum punya akun? Daftar disini" (No account yet? Register here). */
export const QuestionLink = ({ question, link, style, onPress }: Props) => (
  <Touchable opacity={0.6} style={style} onPress={onPress}>
    <Text centered size="xmini" color={GREY_DISABLE} style={styles.question}>
      {`${question} `}
      <Text size="xmini" weight={500} color={NAVY_DARK} style={styles.link}>
        {link}
      </Text>
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  question: italic(),
  link: { fontStyle: 'normal' },
});
