import type { ReactNode } from 'react';

import { WHITE } from '@/core/util/colors';
import { Container, HeaderNormal } from '@/ui';

import type { KitPage } from './kitPage';

/**
 * Returns a page whose content reaches the edges of the screen. For a list, which scrolls by itself, set `scrollable` to
 * false.
 */
export const framedPage = (title: string, render: () => ReactNode, scrollable = true): KitPage => ({
  title,
  bare: true,
  render: ({ navigation }) => (
    <Container
      scrollable={scrollable}
      scrollBackgroundColor={WHITE}
      renderHeader={() => <HeaderNormal centered shadow text={title} iconLeftOnPress={() => navigation.goBack()} />}
    >
      {render()}
    </Container>
  ),
});
