import { Component } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { isAccepted } from '@/core/api/envelope';
import type { Answer } from '@/core/api/envelope';
import { loading } from '@/core/services/loading/loading';
import type { LoadedRecord } from '@/core/services/loading/loading';
import { afterInteractions } from '@/core/util/afterInteractions';
import { WHITE } from '@/core/util/colors';
import { Loader } from '@/ui/kit/states/Loader';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';

import { sharedCardStyles } from './sharedCardStyles';
import { TopicChips } from './TopicChips';
import { UnavailableContent } from './UnavailableContent';

interface Props<R> {
  /** The answer of an earlier load: with it the card has its height at once. */
  known?: Answer<R | undefined>;
  load: () => Promise<Answer<R | undefined>>;
  /** While it loads. */
  height: number;
  showTopics: boolean;
  /** The service has no such thing any more. */
  onGone?: () => void;
  children: (record: R) => ReactNode;
}

const isGone = (failure: LoadedRecord<unknown>['failure']): boolean => !!failure && failure.outcome !== 'none';

/** Loads what a card shows. Give it a `key` of what that is: another one then never shows under this one's answer. */
export class SharedRecord<R extends { readonly topics: readonly string[] }> extends Component<Props<R>, LoadedRecord<R>> {
  _record = loading<R>({
    load: () => this.props.load(),
    onChange: ({ record, failure }) => {
      this.setState({ record, failure });
      if (isGone(failure)) this.props.onGone?.();
    },
  });

  state: LoadedRecord<R> =
    this.props.known && isAccepted(this.props.known) ? { record: this.props.known.result } : this._record.loaded;
  _stopWaiting?: () => void;

  componentDidMount() {
    if (this.state.record) return;
    // What flies past in a long list isn't asked for.
    this._stopWaiting = afterInteractions(() => void this._record.load());
  }

  componentWillUnmount() {
    this._stopWaiting?.();
  }

  _retry = () => void this._record.load();

  render() {
    const { height, showTopics, children } = this.props;
    const { record, failure } = this.state;
    if (isGone(failure)) return <UnavailableContent />;
    if (failure) {
      return (
        <View style={[sharedCardStyles.cardWrapper, styles.centred, { height }]}>
          <LoadFailed small onRetry={this._retry} />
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
