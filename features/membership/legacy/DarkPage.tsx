import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { DARK_INDIGO, DARK_SLATE_BLUE, NO_COLOR, WHITE } from '@/core/util/colors';
import { WP5 } from '@/core/util/sizes';
import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';
import { Container } from '@/ui/kit/screen/Container';

interface Props {
  onBack: () => void;
  /** Shown below the scrolling content. */
  footer: () => ReactNode;
  children: ReactNode;
}

/** The layout of the first screens of the older membership purchase, with a dark background. */
export const DarkPage = ({ onBack, footer, children }: Props) => (
  <Container
    scrollable
    colors={[DARK_SLATE_BLUE, DARK_INDIGO]}
    theme="light"
    scrollBackgroundColor={NO_COLOR}
    scrollContentContainerStyle={styles.page}
    outsideScrollContent={footer}
    renderHeader={() => (
      <HeaderNormal
        centered
        text="Premium Membership"
        textColor={WHITE}
        iconLeftColor={WHITE}
        iconLeftBackground="dark-circle"
        iconLeftOnPress={onBack}
      />
    )}
  >
    {children}
  </Container>
);

const styles = StyleSheet.create({ page: { gap: WP5, paddingVertical: WP5 } });
