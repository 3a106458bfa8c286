import type { ReactElement, ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { HP2, WP60 } from '@/core/util/sizes';

import { MainButton } from '../buttons/MainButton';

import { EmptyV3 } from './EmptyV3';
import { Loader } from './Loader';
import { LoadFailed } from './LoadFailed';

interface Props<R> extends LoadedRecord<R> {
  onRetry: () => unknown;
  /** Adds a back button to the error message. Needed on a screen without a header. */
  onBack?: () => void;
  /** Shows a smaller spinner and a single-line error message, for a part of a screen. */
  small?: boolean;
  /** A skeleton that is shown while the record is loading. It should be as large as the loaded content. */
  placeholder?: ReactElement;
  /**
   * True if the service only refuses the request when the record no longer exists. After a refusal, no retry button is shown,
   * because a retry can't help.
   */
  refusalMeansNotFound?: boolean;
  /**
   * Wraps the placeholder, the spinner and the error message, for example in a screen with a header. The loaded record isn't
   * wrapped.
   */
  renderFrame?: (content: ReactElement) => ReactNode;
  children: (record: R) => ReactNode;
}

/**
 * Shows a record after it has loaded. Until then, shows a placeholder or spinner. Also shows an error message if the load
 * has failed or the record doesn't exist.
 */
export function LoadedView<R>({ record, children, renderFrame, placeholder, ...rest }: Props<R>) {
  if (record !== undefined) return children(record);
  // Don't wrap the placeholder in another component here. Some screens use the same component for the placeholder and the
  // loaded content, and React would then unmount it after the load and mount it again.
  const content = placeholder && !rest.failure ? placeholder : <LoadState {...rest} />;
  return renderFrame ? renderFrame(content) : content;
}

function LoadState({
  failure,
  onRetry,
  onBack,
  small,
  refusalMeansNotFound,
}: Omit<Props<unknown>, 'record' | 'children' | 'renderFrame' | 'placeholder'>) {
  if (!failure) return <Loader isLoading size={small ? 'mini' : undefined} />;
  const isNotFound = failure.outcome === 'accepted' || (refusalMeansNotFound && failure.outcome === 'refused');
  if (!isNotFound) return <LoadFailed small={small} message={failure.message} onRetry={() => void onRetry()} onBack={onBack} />;
  return (
    <EmptyV3
      message="Halaman sudah tidak tersedia"
      actions={onBack && <MainButton text="Kembali" onPress={onBack} style={styles.back} />}
    />
  );
}

const styles = StyleSheet.create({ back: { width: WP60, marginTop: HP2 } });
