import { Component } from 'react';
import { StyleSheet } from 'react-native';

import { getAdvancedSearch } from '@/core/api/endpoints/explore';
import { isAccepted } from '@/core/api/envelope';
import { readFollowEntries } from '@/core/api/records/followEntry';
import type { FollowEntry } from '@/core/api/records/followEntry';
import { sendSearch } from '@/core/api/sendRequest';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { FOLLOW_PAGING } from '@/core/util/appConstants';
import { HP3 } from '@/core/util/sizes';
import { List } from '@/ui/kit/lists/List';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { PersonPlaceholder } from '@/ui/kit/states/PersonPlaceholder';

import { People } from './People';

const mapParams = (getParam: GetParam<'FriendSuggestionScreen'>) => ({ peoples: readFollowEntries(getParam('peoples', [])) });

type Params = ReturnType<typeof mapParams>;

interface State {
  page: PagedRows<FollowEntry>;
}

const keyExtractor = ({ id_user: id }: FollowEntry) => id;

/** A list of people whom the service suggests to the member. */
class FriendSuggestionScreen extends Component<MemberOnlyScreenProps & Params, State> {
  _people = createListLoader<FollowEntry>({
    keyExtractor,
    // The list starts with the people that were passed to this screen.
    initialRows: this.props.peoples.length ? this.props.peoples : undefined,
    limit: FOLLOW_PAGING.limit,
    endsOnEmptyPage: true,
    onChange: (page) => this.setState({ page }),
    load: async ({ start, limit }) => {
      const { peoples, userData } = this.props;
      const response = await sendSearch(getAdvancedSearch, {
        type: 'people',
        action: 'suggestion',
        start: start || peoples.length,
        limit,
        id_user: userData.id_user,
      });
      if (!isAccepted(response)) return undefined;
      const found = response.result?.people ?? [];
      return start ? found : [...peoples, ...found];
    },
  });

  state: State = { page: this._people.page };

  componentDidMount() {
    void (this.props.peoples.length ? this._people.loadMore() : this._people.reload());
  }

  _renderPerson = (user: FollowEntry) => <People user={user} navigateTo={this.props.navigateTo} />;

  render() {
    return (
      <Container title="People Suggestions" onBack={this.props.navigateBack}>
        <List
          {...this.state.page}
          disablePullToRefresh
          placeholder={PLACEHOLDER}
          keyExtractor={keyExtractor}
          renderRow={this._renderPerson}
          onRefresh={this._people.reload}
          onEndReached={this._people.loadMore}
          contentContainerStyle={styles.list}
        />
      </Container>
    );
  }
}

export default memberOnlyScreen<MemberOnlyScreenProps & Params, Params>(FriendSuggestionScreen, mapParams);

const styles = StyleSheet.create({
  list: { paddingTop: HP3 },
});

const PLACEHOLDER = <PersonPlaceholder />;
