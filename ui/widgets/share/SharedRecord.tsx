import { Component } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { isAccepted } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { onOwnChange } from '@/core/services/changes/ownChanges';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { createMemoryCache } from '@/core/services/memoryCache';
import type { MemoryCache } from '@/core/services/memoryCache';
import { afterInteractions } from '@/core/util/afterInteractions';
import { WHITE } from '@/core/util/colors';
import { onRetrySignal } from '@/core/util/retrySignal';
import { Loader } from '@/ui/kit/states/Loader';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';

import { sharedCardStyles } from './sharedCardStyles';
import { TopicChips } from './TopicChips';
import { UnavailableContent } from './UnavailableContent';

type CardCache<R> = MemoryCache<ApiResult<R | undefined>>;

/**
 * Calls the listener when the member has changed or deleted something that can be shared in a post. New posts don't count, because
 * nobody has shared them yet. Returns a function that removes the listener.
 */
const onContentChange = (listener: () => void) =>
  onOwnChange(({ kind, deletedId }) => {
    if (kind !== 'post' || deletedId) listener();
  });

/**
 * Returns a cache for the records of one kind of card. The cache is cleared when the member pulls down a list to refresh it, when
 * the phone is online again, and when the member has changed or deleted something that can be shared in a post, such as a song.
 */
export function createCardCache<R>(): CardCache<R> {
  const cache: CardCache<R> = createMemoryCache(isAccepted);
  onContentChange(cache.clear);
  onRetrySignal(cache.clear);
  return cache;
}

interface Props<R> {
  /** The result of an earlier request. If it is set, the card has its final height from the start. */
  cachedResult?: ApiResult<R | undefined>;
  /** The `generation` of the cache, which changes when the cache is cleared. The card then loads its record again. */
  generation?: number;
  load: () => Promise<ApiResult<R | undefined>>;
  /** The height of the card while its record is loading. */
  height: number;
  showTopics: boolean;
  /** Called if the service no longer has the content. */
  onNotFound?: () => void;
  children: (record: R) => ReactNode;
}

const isNotFound = (failure: LoadedRecord<unknown>['failure']): boolean => !!failure && failure.outcome !== 'none';

/**
 * Loads the record of a card, and renders it with `children`. Needs a `key` that identifies the content. Without a `key`,
 * React could reuse the component for other content and show the previous record.
 */
export class SharedRecord<R extends { readonly topics: readonly string[] }> extends Component<Props<R>, LoadedRecord<R>> {
  _record = createRecordLoader<R>({
    initialRecord: this.props.cachedResult && isAccepted(this.props.cachedResult) ? this.props.cachedResult.result : undefined,
    load: () => this.props.load(),
    onChange: ({ record, failure }) => {
      this.setState({ record, failure });
      if (isNotFound(failure)) this.props.onNotFound?.();
    },
  });

  state: LoadedRecord<R> = this._record.loaded;
  _cancelLoad?: () => void;
  _unsubscribe?: () => void;

  componentDidMount() {
    this._unsubscribe = onContentChange(this._load);
    // Wait until the app is idle. This avoids requests for cards that the member only scrolls past.
    if (!this.state.record) this._cancelLoad = afterInteractions(this._load);
  }

  componentDidUpdate({ generation }: Props<R>) {
    if (generation !== this.props.generation) this._load();
  }

  componentWillUnmount() {
    this._cancelLoad?.();
    this._unsubscribe?.();
  }

  _load = () => void this._record.load();

  render() {
    const { height, showTopics, children } = this.props;
    const { record, failure } = this.state;
    if (isNotFound(failure)) return <UnavailableContent />;
    if (failure && !record) {
      return (
        <View style={[sharedCardStyles.cardWrapper, styles.centred, { height }]}>
          <LoadFailed small onRetry={this._load} />
        </View>
      );
    }
    return (
      <View>
        <View style={[sharedCardStyles.cardWrapper, record ? styles.shown : { height }]}>
          {record ? children(record) : <Loader isLoading size="mini" />}
        </View>
        {showTopics && <TopicChips topics={record?.topics} />}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  shown: { backgroundColor: WHITE },
  centred: { justifyContent: 'center' },
});
