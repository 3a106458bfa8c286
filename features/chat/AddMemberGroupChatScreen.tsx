import { Component } from 'react';

import { getProfileFollowing } from '@/core/api/endpoints/profile';
import { isAccepted, replaceRefusal } from '@/core/api/envelope';
import type { FollowEntry } from '@/core/api/records/followEntry';
import { sendRequest } from '@/core/api/sendRequest';
import { Configs } from '@/core/services/chat/chatConfig';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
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
  people: PagedRows<FollowEntry>;
  selection: Selection;
}

/** Maximum number of people in the list. Other people are found by searching for their name. */
const MAX_LISTED_PEOPLE = 15;

const keyOfPerson = ({ id_user }: FollowEntry) => id_user;

/** Lets the member choose the people for a group. */
class AddMemberGroupChatScreen extends Component<Props, State> {
  _people = createListLoader<FollowEntry>({
    limit: MAX_LISTED_PEOPLE,
    keyExtractor: keyOfPerson,
    load: async (paging) => {
      const { id_user } = this.props.userData;
      const { name } = this.state;
      const response = await sendRequest(getProfileFollowing, { followed_by: id_user, id_viewer: id_user, name, ...paging });
      // If nobody has this name, the service may refuse the search.
      const found = name ? replaceRefusal(response, []) : response;
      return isAccepted(found) ? found.result : undefined;
    },
    onChange: (people) => this.setState({ people }),
  });

  state: State = { name: '', people: this._people.page, selection: this.props.selectedUser ?? [] };

  componentDidMount() {
    void this._people.reload();
  }

  _type = (name: string) => this.setState({ name }, () => void this._people.reload());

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

  _renderPerson = (user: FollowEntry) => (
    <SelectableUserItem user={user} selected={includesUser(this.state.selection, user)} onPress={this._toggle} />
  );

  render() {
    const { editing, selectedUser = [], navigateBack } = this.props;
    const { name, people, selection } = this.state;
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
          {...people}
          rows={editing ? people.rows?.filter((user) => !includesUser(selectedUser, user)) : people.rows}
          placeholder={PLACEHOLDER}
          keyExtractor={keyOfPerson}
          renderRow={this._renderPerson}
          extraData={selection}
          disablePullToRefresh
          onRefresh={this._people.reload}
        />
      </Container>
    );
  }
}

export default memberOnlyScreen<Props, Params>(AddMemberGroupChatScreen, mapParams);

const PLACEHOLDER = <PersonPlaceholder />;
