import { Container } from '@/ui/kit/screen/Container';
import { Empty } from '@/ui/kit/states/Empty';

import { useGoBack } from './useGoBack';

/** Shown instead of a screen that failed to render. */
export function ScreenFailed({ onReload }: { onReload: () => void }) {
  const onBack = useGoBack();
  return (
    <Container title={onBack && ''} onBack={onBack}>
      <Empty error onReload={onReload} />
    </Container>
  );
}
