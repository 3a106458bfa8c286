import { Component } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { onMutation } from '@/core/api/mutation';
import { isAccepted } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { createMemoryCache } from '@/core/services/memoryCache';
import type { MemoryCache } from '@/core/services/memoryCache';
import { afterInteractions } from '@/core/util/afterInteractions';
import { WHITE } from '@/core/util/colors';
import { onRetrySignal, RetryListener } from '@/core/util/retrySignal';
import { Loader } from '@/ui/kit/states/Loader';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';
import { ReloadsOnReconnect } from '@/ui/kit/states/AutoRetry';

import { sharedCardStyles } from './sharedCardStyles';
import { TopicChips } from './TopicChips';
import { UnavailableContent } from './UnavailableContent';

type CardCache<R> = MemoryCache<ApiResult<R | undefined>>;

/** What cards of one kind have shown, until the member pulls a list down or changes something of their own. */
export function createCardCache<R>(): CardCache<R> {
  const cache: CardCache<R> = createMemoryCache(isAccepted);
  onMutation(cache.clear);
  onRetrySignal((wasPulled) => wasPulled && cache.clear());
  return cache;
}

interface Props<R> {
  /** The answer of an earlier load: with it the card has its height at once. */
  cachedResult?: ApiResult<R | undefined>;
  /** Another one stands for newer answers. */
  generation?: number;
  load: () => Promise<ApiResult<R | undefined>>;
  /** While it loads. */
  height: number;
  showTopics: boolean;
  /** The service has no such thing any more. */
  onNotFound?: () => void;
  children: (record: R) => ReactNode;
}

const isNotFound = (failure: LoadedRecord<unknown>['failure']): boolean => !!failure && failure.outcome !== 'none';

/** Loads what a card shows. Give it a `key` of what that is: another one then never shows under this one's answer. */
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
    this._unsubscribe = onMutation(this._load);
    // What flies past in a long list isn't asked for.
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

  _onPull = (wasPulled: boolean) => {
    if (wasPulled) this._load();
  };

  render() {
    const { height, showTopics, children } = this.props;
    const { record, failure } = this.state;
    if (isNotFound(failure)) return <UnavailableContent />;
    if (failure && !record) {
      return (
        <View style={[sharedCardStyles.cardWrapper, styles.centred, { height }]}>
          <ReloadsOnReconnect value={false}>
            <LoadFailed small onRetry={this._load} />
          </ReloadsOnReconnect>
          <RetryListener onRetry={this._onPull} />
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
