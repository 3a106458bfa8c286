import { Component } from 'react';

import { getProfileFollowing } from '@/core/api/endpoints/profile';
import { isAccepted, replaceRefusal } from '@/core/api/envelope';
import type { FollowEntry } from '@/core/api/records/followEntry';
import { sendRequest } from '@/core/api/sendRequest';
import { Configs } from '@/core/services/chat/chatConfig';
import { createDebouncedSearch } from '@/core/services/loading/debouncedSearch';
import { WP4 } from '@/core/util/sizes';
import { SearchBar } from '@/ui/kit/fields/SearchBar';
import { HeaderAction } from '@/ui/kit/headers/HeaderAction';
import { List } from '@/ui/kit/lists/List';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { PersonPlaceholder } from '@/ui/kit/states/PersonPlaceholder';
import { ListHeading } from '@/ui/widgets/pickers/ListHeading';

import { SelectableUserItem } from './SelectableUserItem';
import { includesUser, toggleUser } from './selection';
import type { Selection } from './selection';

const mapParams = (getParam: GetParam<'AddMemberGroupChatScreen'>) => ({
  selectedUser: getParam('selectedUser', undefined),
  onChange: getParam('onChange', undefined),
  editing: getParam('editing', undefined) ?? false,
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

interface State {
  name: string;
  /** The result of the latest successful search. `undefined` until the first response. */
  people?: readonly FollowEntry[];
  /** True if the latest search has failed. `people` then still contains the result of an earlier one. */
  hasFailed: boolean;
  selection: Selection;
}

/** Maximum number of people in the list. Other people are found by searching for their name. */
const MAX_LISTED_PEOPLE = 15;

/** Lets the member choose the people for a group. */
class AddMemberGroupChatScreen extends Component<Props, State> {
  state: State = { name: '', hasFailed: false, selection: this.props.selectedUser ?? [] };

  _search = createDebouncedSearch({
    send: async (name: string) => {
      const { id_user } = this.props.userData;
      const response = await sendRequest(getProfileFollowing, {
        followed_by: id_user,
        id_viewer: id_user,
        name,
        start: 0,
        limit: MAX_LISTED_PEOPLE,
      });
      // If nobody has this name, the service may refuse the search.
      const found = name ? replaceRefusal(response, []) : response;
      return isAccepted(found) ? found.result : undefined;
    },
    onResponse: (people) => this.setState((before) => ({ people: people ?? before.people, hasFailed: !people })),
  });

  componentDidMount() {
    this._search.run('');
  }

  componentWillUnmount() {
    this._search.stop();
  }

  _type = (name: string) => {
    this.setState({ name });
    this._search.run(name);
  };

  _retry = async () => {
    this.setState({ hasFailed: false });
    this._search.run(this.state.name);
  };

  /**
   * In a new group, the selection doesn't include the creator, so the limit is one lower. In an existing group, the
   * selection includes all members.
   */
  _toggle = (user: FollowEntry) => {
    const limit = this.props.editing ? Configs.MAX_GROUP_MEMBER : Configs.MAX_GROUP_MEMBER - 1;
    this.setState(({ selection }) => ({ selection: toggleUser(selection, user, limit) }));
  };

  _next = () => {
    const { onChange, navigateTo, navigateBack } = this.props;
    const { selection } = this.state;
    if (!onChange) return navigateTo('NewGroupChatScreen', { members: selection });
    onChange(selection);
    navigateBack();
  };

  _keyExtractor = ({ id_user }: FollowEntry) => id_user;

  _renderPerson = (user: FollowEntry) => (
    <SelectableUserItem user={user} selected={includesUser(this.state.selection, user)} onPress={this._toggle} />
  );

  render() {
    const { editing, selectedUser = [], navigateBack } = this.props;
    const { name, people, hasFailed, selection } = this.state;
    return (
      <Container
        title="Group Chat"
        onBack={navigateBack}
        right={<HeaderAction text="Next" isEnabled={selection.length > 0} onPress={this._next} />}
      >
        <SearchBar
          autoFocus
          value={name}
          onChangeText={this._type}
          onClear={() => this._type('')}
          placeholder="Cari teman"
          style={{ margin: WP4 }}
        />
        <ListHeading>Daftar Teman</ListHeading>
        <List
          rows={editing ? people?.filter((user) => !includesUser(selectedUser, user)) : people}
          placeholder={PLACEHOLDER}
          keyExtractor={this._keyExtractor}
          renderRow={this._renderPerson}
          extraData={selection}
          hasFailed={hasFailed && !people}
          isStale={hasFailed}
          disablePullToRefresh
          onRefresh={this._retry}
        />
      </Container>
    );
  }
}

export default memberOnlyScreen<Props, Params>(AddMemberGroupChatScreen, mapParams);

const PLACEHOLDER = <PersonPlaceholder />;
