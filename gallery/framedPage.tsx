import type { ReactNode } from 'react';

import { WHITE } from '@/core/util/colors';
import { Container, HeaderNormal } from '@/ui';

import type { KitPage } from './kitPage';

/**
 * Returns a page of the component gallery whose content reaches the edges of the screen. For a list, set `scrollable` to
 * false, because lists scroll by themselves.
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
