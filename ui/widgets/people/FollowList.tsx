import { PureComponent } from 'react';
import { StyleSheet } from 'react-native';

import type { FollowEntry } from '@/core/api/records/followEntry';
import { HP2, WP15 } from '@/core/util/sizes';
import { List } from '@/ui/kit/lists/List';
import type { ListProps } from '@/ui/kit/lists/List';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';
import { PersonPlaceholder } from '@/ui/kit/states/PersonPlaceholder';

import { FollowRow } from './FollowRow';
import type { FollowRowProps } from './FollowRow';

interface Props extends Omit<ListProps<FollowEntry>, 'rows' | 'keyExtractor' | 'renderRow' | 'extraData'>, FollowRowProps {
  /** Undefined until the first page has loaded. */
  dataSource: readonly FollowEntry[] | undefined;
  emptyMessage?: string;
}

const keyExtractor = ({ id_user: id }: FollowEntry) => id;

/** A list of members with follow buttons. A press on a member opens their profile. */
export class FollowList extends PureComponent<Props> {
  _renderPerson = (person: FollowEntry) => {
    const { idViewer, navigateTo, onFollow, isMessage, profile } = this.props;
    return <FollowRow {...{ person, idViewer, navigateTo, onFollow, isMessage, profile }} />;
  };

  render() {
    const { dataSource, emptyMessage = 'Untuk saat ini saran pertemanan belum ada.', ...list } = this.props;
    return (
      <List
        empty={
          <EmptyV3
            full={false}
            backgroundColor="transparent"
            image={require('@/assets/icons/icBgGroupAdd.png')}
            imageWidth={WP15}
            aspectRatio={1}
            title="Data Tidak Tersedia"
            message={emptyMessage}
            style={styles.empty}
          />
        }
        placeholder={PLACEHOLDER}
        {...list}
        rows={dataSource}
        keyExtractor={keyExtractor}
        renderRow={this._renderPerson}
      />
    );
  }
}

const styles = StyleSheet.create({ empty: { paddingVertical: HP2 * 2 } });

const PLACEHOLDER = <PersonPlaceholder />;
