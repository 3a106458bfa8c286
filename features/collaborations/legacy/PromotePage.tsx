import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ORANGE_BRIGHT_DARK, WHITE } from '@/core/util/colors';
import { WP1, WP100, WP3, WP4, WP5 } from '@/core/util/sizes';
import { Badge } from '@/ui/kit/layout/Badge';
import { Container } from '@/ui/kit/screen/Container';
import { StepButton } from '@/ui/widgets/StepButton';

interface Props {
  step: 1 | 2;
  /** The text of the button at the end of the page. */
  action: string;
  isEnabled: boolean;
  onAction: () => unknown;
  onBack: () => void;
  isLoading?: boolean;
  children: ReactNode;
}

/** The layout of both steps of the older form that creates a project. The newer form is `CollaborationForm`. */
export const PromotePage = ({ step, action, isEnabled, onAction, onBack, isLoading, children }: Props) => (
  <Container
    scrollable
    isAvoidingView
    title="Create Collaboration Project"
    onBack={onBack}
    isLoading={isLoading}
    scrollBackgroundColor={WHITE}
    outsideScrollContent={() => <StepButton text={action} isEnabled={isEnabled} onPress={() => void onAction()} />}
  >
    <View style={styles.page}>
      <Badge
        color={ORANGE_BRIGHT_DARK}
        textColor={WHITE}
        textSize="xmini"
        padding={[WP1, WP3]}
        radius={WP100}
        style={styles.step}
      >
        {`Step ${step} of 2`}
      </Badge>
      {children}
    </View>
  </Container>
);

const styles = StyleSheet.create({
  page: { padding: WP5, gap: WP4 },
  step: { alignSelf: 'flex-start' },
});
