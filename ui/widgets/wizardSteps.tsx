import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { GREY, GREY_LABEL, PINK_PURPLE, PURPLE, WHITE } from '@/core/util/colors';
import { WP100, WP3, WP4, WP6, WP8 } from '@/core/util/sizes';
import { isIos } from '@/core/util/system';
import { BORDER_STYLE } from '@/ui/kit/layout/sharedStyles';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { Text } from '@/ui/kit/texts/Text';

interface StepsProps {
  /** The number of the current step, starting at 1. */
  index: number;
  style?: StyleProp<ViewStyle>;
}

const DONE = { colors: [PURPLE, PINK_PURPLE], start: { x: 0.2, y: 0.52 }, end: { x: 1, y: 1.4 } } as const;

/** Shows the current step of a form with several pages. */
const StepBar = ({ index, labels, style }: StepsProps & { labels: readonly string[] }) => (
  <View style={[styles.bar, style]}>
    <View style={[BORDER_STYLE.bottom, styles.line, { left: WP100 / labels.length / 2, right: WP100 / labels.length / 2 }]} />
    {labels.map((label, position) => {
      const isDone = position < index;
      const number = (
        <Text centered size="tiny" weight={600} color={isDone ? WHITE : GREY}>
          {String(position + 1)}
        </Text>
      );
      return (
        <View key={label} style={styles.step} aria-current={position + 1 === index ? 'step' : undefined}>
          {isDone ? (
            <LinearGradient rounded {...DONE} style={styles.badge}>
              {number}
            </LinearGradient>
          ) : (
            <View style={[styles.badge, BORDER_STYLE.rounded, styles.open]}>{number}</View>
          )}
          <Text centered size="xtiny" color={GREY_LABEL}>
            {label}
          </Text>
        </View>
      );
    })}
  </View>
);

const EXPERIENCE = ['Music/Performance Journey', 'Fill in Form', 'Finish'];

export const ExperienceSteps = (props: StepsProps) => <StepBar {...props} labels={EXPERIENCE} />;

const ARTIST_PAGE = ['Artist Data', 'Select Songs', 'Preview'];
const ARTIST_PAGE_PAID = [...ARTIST_PAGE, 'Payment'];

/**
 * The steps for creating an artist page. There is no payment step for premium members, because they don't have to pay, and
 * none on iOS, because the iOS app doesn't sell artist pages.
 */
export const ArtistPageSteps = ({ isPremium = false, ...props }: StepsProps & { isPremium?: boolean }) => (
  <StepBar {...props} labels={isPremium || isIos ? ARTIST_PAGE : ARTIST_PAGE_PAID} />
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: WP3,
    paddingHorizontal: WP6,
    backgroundColor: WHITE,
  },
  // The line connects the centre of the first step with the centre of the last one.
  line: { position: 'absolute', top: WP3 + WP4 },
  step: { flex: 1 },
  badge: { width: WP8, height: WP8, alignSelf: 'center', justifyContent: 'center', marginBottom: 5 },
  open: { borderRadius: WP8, backgroundColor: WHITE },
});
