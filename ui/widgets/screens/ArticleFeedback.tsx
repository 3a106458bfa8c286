import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { postAdsFeedback } from '@/core/api/endpoints/logs';
import type { AdRecord } from '@/core/api/records/adRecord';
import { BLUE_LINK, PALE_GREY, SHIP_GREY } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP3, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { Text } from '@/ui/kit/texts/Text';

interface Props extends Pick<EnhancedScreenProps, 'setLoading'> {
  ads: AdRecord;
  idUser: Id;
}

const ANSWERS = [
  { text: 'Yes', feedback: 'helpful' },
  { text: 'No', feedback: 'not helpful' },
] as const;

/** Asks whether an article was helpful. Renders nothing after the member has answered. */
export function ArticleFeedback({ ads, idUser, setLoading }: Props) {
  const [isAnswered, setAnswered] = useState(!!ads.additional_data.news_feedback?.is_feedback);
  if (isAnswered) return null;
  const answer = async (feedback: string) => {
    const value = { id_ads: ads.id_ads, feedback };
    if (await sendForm({ setLoading }, postAdsFeedback, { id_user: idUser, value })) setAnswered(true);
  };
  return (
    <View style={styles.box}>
      <Text size="xmini" color={SHIP_GREY}>
        Was this article helpful?{' '}
      </Text>
      {ANSWERS.map(({ text, feedback }, index) => (
        <View key={text} style={styles.answer}>
          {index > 0 && (
            <Text size="xmini" color={SHIP_GREY}>
              /
            </Text>
          )}
          <Touchable onPress={() => void answer(feedback)} style={styles.button}>
            <Text centered size="xmini" weight={500} color={BLUE_LINK}>
              {text}
            </Text>
          </Touchable>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', paddingLeft: WP4, borderRadius: 5, backgroundColor: PALE_GREY },
  answer: { flexDirection: 'row', alignItems: 'center' },
  button: { minWidth: 44, minHeight: 44, justifyContent: 'center', paddingHorizontal: WP3 },
});
