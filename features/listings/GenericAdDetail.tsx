import { GUN_METAL } from '@/core/util/colors';
import { Text } from '@/ui/kit/texts/Text';

import type { AdBodyProps } from './adBody';
import { AdHtml, AdSection } from './AdSection';

/** The content of announcements, and of every category without its own component. */
export const GenericAdDetail = ({ ads, onLinkPress }: AdBodyProps) => (
  <AdSection>
    <Text role="heading" size="huge" weight={600} color={GUN_METAL}>
      {ads.title}
    </Text>
    <AdHtml html={ads.description} onLinkPress={onLinkPress} />
  </AdSection>
);
