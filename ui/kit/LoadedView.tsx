import type { ReactElement, ReactNode } from 'react';

import type { LoadedRecord } from '@/core/util/loading';
import { WP60 } from '@/core/util/sizes';

import { Button } from './Button';
import { EmptyV3 } from './EmptyV3';
import { Loader } from './Loader';
import { LoadFailed } from './LoadFailed';

interface Props<R> extends LoadedRecord<R> {
  onRetry: () => unknown;
  /** The way back, for a screen without a header. */
  onBack?: () => void;
  /** In the sizes of what comes. */
  placeholder?: ReactElement;
  /** The service refuses only what it no longer has: another try would bring nothing. */
  isGoneWhenRefused?: boolean;
  children: (record: R) => ReactNode;
}

/** The page of one record while it loads, once it is there, after a failure, and when there is no such record. */
export function LoadedView<R>({ record, failure, onRetry, onBack, placeholder, isGoneWhenRefused, children }: Props<R>) {
  if (record !== undefined) return children(record);
  if (!failure) return placeholder ?? <Loader isLoading />;
  const isGone = failure.outcome === 'accepted' || (isGoneWhenRefused && failure.outcome === 'refused');
  if (!isGone) return <LoadFailed message={failure.message} onRetry={() => void onRetry()} onBack={onBack} />;
  return (
    <EmptyV3
      message="Halaman sudah tidak tersedia"
      actions={onBack && <Button text="Kembali" textSize="mini" width={WP60} shadow="none" velumo rounded centered onPress={onBack} />}
    />
  );
}
