import type { ReactElement, ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { HP2, WP60 } from '@/core/util/sizes';

import { AuthButton } from '../buttons/AuthButton';
import { EmptyV3 } from './EmptyV3';
import { Loader } from './Loader';
import { LoadFailed } from './LoadFailed';

interface Props<R> extends LoadedRecord<R> {
  onRetry: () => unknown;
  /** The way back, for a screen without a header. */
  onBack?: () => void;
  /** For a part of a screen. */
  small?: boolean;
  /** In the sizes of what comes. */
  placeholder?: ReactElement;
  /** The service refuses only what it no longer has: another try would bring nothing. */
  refusalMeansNotFound?: boolean;
  /** Round all looks but the record's, for one that brings its own header. */
  renderFrame?: (content: ReactElement) => ReactNode;
  children: (record: R) => ReactNode;
}

/** The page of one record while it loads, once it is there, after a failure, and when there is no such record. */
export function LoadedView<R>({ record, children, renderFrame, placeholder, ...rest }: Props<R>) {
  if (record !== undefined) return children(record);
  // Itself, and not inside another part: a placeholder may go on as what the record fills.
  const content = placeholder && !rest.failure ? placeholder : <LoadState {...rest} />;
  return renderFrame ? renderFrame(content) : content;
}

function LoadState({
  failure, onRetry, onBack, small, refusalMeansNotFound,
}: Omit<Props<unknown>, 'record' | 'children' | 'renderFrame' | 'placeholder'>) {
  if (!failure) return <Loader isLoading size={small ? 'mini' : undefined} />;
  const isNotFound = failure.outcome === 'accepted' || (refusalMeansNotFound && failure.outcome === 'refused');
  if (!isNotFound) return <LoadFailed small={small} message={failure.message} onRetry={() => void onRetry()} onBack={onBack} />;
  return (
    <EmptyV3
      message="Halaman sudah tidak tersedia"
      actions={onBack && <AuthButton text="Kembali" onPress={onBack} style={styles.back} />}
    />
  );
}

const styles = StyleSheet.create({ back: { width: WP60, marginTop: HP2 } });
