import { Component } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Answer } from '@/core/api/envelope';
import { afterInteractions } from '@/core/util/afterInteractions';
import { WHITE } from '@/core/util/colors';
import { loading } from '@/core/util/loading';
import type { LoadedRecord } from '@/core/util/loading';
import { Loader } from '@/ui/kit/Loader';
import { LoadFailed } from '@/ui/kit/LoadFailed';

import { sharedCardStyles } from './sharedCardStyles';
import { TopicChips } from './TopicChips';
import { UnavailableContent } from './UnavailableContent';

interface Props<R> {
  load: () => Promise<Answer<R | undefined>>;
  /** While it loads. */
  height: number;
  showTopics: boolean;
  children: (record: R) => ReactNode;
}


/** Loads what a card shows. Give it a `key` of what that is: another one then never shows under this one's answer. */
export class SharedRecord<R extends { readonly topics: readonly string[] }> extends Component<Props<R>, LoadedRecord<R>> {
  _record = loading<R>({
    load: () => this.props.load(),
    onChange: ({ record, failure }) => this.setState({ record, failure }),
  });

  state: LoadedRecord<R> = this._record.loaded;
  _isMounted = false;

  componentDidMount() {
    this._isMounted = true;
    // What flies past in a long list isn't asked for.
    afterInteractions(() => this._isMounted && void this._record.load());
  }

  componentWillUnmount() {
    this._isMounted = false;
  }

  _retry = () => void this._record.load();

  render() {
    const { height, showTopics, children } = this.props;
    const { record, failure } = this.state;
    if (failure && failure.outcome !== 'none') return <UnavailableContent />;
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
