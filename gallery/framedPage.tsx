import type { ReactNode } from 'react';

import { WHITE } from '@/core/util/colors';
import { Container, HeaderNormal } from '@/ui';

import type { KitPage } from './kitPage';

/** A page whose content reaches the edges of the screen; a list scrolls by itself. */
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
