import { GUN_METAL } from '@/core/util/colors';
import { Text } from '@/ui/kit/texts/Text';

import type { AdBodyProps } from './adBody';
import { AdHtml, AdSection } from './AdSection';

/** An announcement, and whatever has no look of its own. */
export const GenericAdDetail = ({ ads, onLinkPress }: AdBodyProps) => (
  <AdSection>
    <Text role="heading" size="huge" weight={600} color={GUN_METAL}>
      {ads.title}
    </Text>
    <AdHtml html={ads.description} onLinkPress={onLinkPress} />
  </AdSection>
);
