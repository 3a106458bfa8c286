import { Component } from 'react';

import { isAccepted } from '@/core/api/envelope';
import type { FollowEntry } from '@/core/api/records/followEntry';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { Configs } from '@/core/services/chat/chatConfig';
import { HeaderAction } from '@/ui/kit/headers/HeaderAction';
import { List } from '@/ui/kit/lists/List';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { ListHeading } from '@/ui/widgets/pickers/ListHeading';

import { GroupActions } from './groupActions';
import { SelectableUserItem } from './SelectableUserItem';
import { includesUser, toggleUser } from './selection';
import type { Selection } from './selection';

const mapParams = (getParam: GetParam<'ChooseAdminGroup'>) => ({
  room: getParam('room', undefined),
  members: getParam('members', undefined) ?? [],
  onSubmitCallback: getParam('onSubmitCallback', undefined),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

interface State {
  selection: Selection;
}

/** Lets the last admin of a group choose new admins before leaving the group. */
class ChooseAdminGroup extends Component<Props, State> {
  state: State = { selection: [] };

  componentDidMount() {
    const { room, members, navigateTo } = this.props;
    if (!room || !members.length) navigateTo('ChatScreen', undefined, 'replace');
  }

  _toggle = (user: FollowEntry) =>
    this.setState(({ selection }) => ({ selection: toggleUser(selection, user, Configs.MAX_GROUP_MEMBER - 1) }));

  _submit = async () => {
    const { room, userData, onSubmitCallback, isLoading, setLoading } = this.props;
    if (!room || isLoading) return;
    // The second `true` keeps the member on this screen until the new admins are set and the member has left the group.
    setLoading(true, true);
    const group = new GroupActions(userData, room.id);
    const responses = await Promise.all(this.state.selection.map(({ id_user }) => group.setRole(id_user, 'admin')));
    const failed = responses.find((response) => !isAccepted(response));
    if (failed) alertMessage(null, failed.message);
    else await onSubmitCallback?.();
    setLoading(false);
  };

  _keyExtractor = ({ id_user }: FollowEntry) => id_user;

  _renderPerson = (user: FollowEntry) => (
    <SelectableUserItem user={user} selected={includesUser(this.state.selection, user)} onPress={this._toggle} />
  );

  render() {
    const { isLoading, members, navigateBack } = this.props;
    const { selection } = this.state;
    return (
      <Container
        title="Pilih Admin"
        onBack={navigateBack}
        right={<HeaderAction text="Selesai" isEnabled={selection.length > 0 && !isLoading} onPress={this._submit} />}
        isLoading={isLoading}
      >
        <ListHeading>Daftar Member</ListHeading>
        <List
          rows={members}
          keyExtractor={this._keyExtractor}
          renderRow={this._renderPerson}
          extraData={selection}
          disablePullToRefresh
        />
      </Container>
    );
  }
}

export default memberOnlyScreen<Props, Params>(ChooseAdminGroup, mapParams);
