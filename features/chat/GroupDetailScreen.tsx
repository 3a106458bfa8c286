import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getGroupDetail } from '@/core/api/endpoints/chat';
import { isAccepted, outcomeOf } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { GroupInfo, GroupMember } from '@/core/api/records/groupInfo';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { Configs, MESSAGE_POP_UP } from '@/core/services/chat/chatConfig';
import { backToChats } from '@/core/services/chat/openConversation';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { appStore } from '@/core/store/store';
import { GUN_METAL, PALE_GREY, RED_GOOGLE, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { toNormalDate } from '@/core/util/dates';
import { WP2, WP3, WP4, WP5 } from '@/core/util/sizes';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { ConfirmModal } from '@/ui/kit/dialogs/ConfirmModal';
import { MenuRow } from '@/ui/kit/menus/MenuRow';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';
import { Text } from '@/ui/kit/texts/Text';

import { DEFAULT_GROUP_PICTURE, GroupActions } from './groupActions';
import { GroupMemberRow } from './GroupMemberRow';
import { GroupPicture } from './GroupPicture';
import type { GroupPhoto } from './GroupPicture';
import { saveRooms } from './roomList';
import { includesUser } from './selection';
import type { Selection } from './selection';

const mapParams = (getParam: GetParam<'GroupDetailScreen'>) => ({
  room: getParam('room', undefined),
  onUpdate: getParam('onUpdate', undefined),
  editing: getParam('editing', undefined) ?? false,
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params & { navigation: ScreenNavigation };

interface State {
  group: LoadedRecord<GroupInfo>;
  isBusy: boolean;
  isShowingAll: boolean;
  /** The member whom the admin is about to remove. A dialog asks for confirmation first. */
  memberToRemove?: GroupMember;
  isChoosingAdmin: boolean;
}

/** Shows the members of a group. Admins can also change the group here. */
class GroupDetailScreen extends Component<Props, State> {
  _idGroup = this.props.room?.id ?? '';
  _actions = new GroupActions(this.props.userData, this._idGroup);
  _group = createRecordLoader<GroupInfo>({
    onChange: (group) => this.setState({ group }),
    load: () => sendRequest(getGroupDetail, { id_group: Number(this._idGroup) }),
  });

  state: State = { group: this._group.loaded, isBusy: false, isShowingAll: false, isChoosingAdmin: false };

  componentDidMount() {
    if (this._idGroup) void this._group.load();
    else this.props.navigateTo('ChatScreen', undefined, 'replace');
  }

  _members = () => this.state.group.record?.list_users ?? [];
  _isViewer = ({ id_user }: GroupMember) => id_user === this.props.userData.id_user;
  _isAdmin = () => this._members().some((member) => this._isViewer(member) && member.role === 'admin');

  _setMembers = (change: (members: readonly GroupMember[]) => readonly GroupMember[]) =>
    this._group.update((group) => ({ ...group, list_users: change(group.list_users) }));

  _setRole = (changed: GroupMember, role: GroupMember['role']) =>
    this._setMembers((members) => members.map((member) => (member.id_user === changed.id_user ? { ...member, role } : member)));

  /**
   * Runs `task`, which changes the group. If it fails, shows an alert and resolves with `undefined`. While another change is
   * running, does nothing and resolves with `undefined`.
   */
  async _change<R>(task: () => Promise<ApiResult<R>>): Promise<{ result: R } | undefined> {
    if (this.state.isBusy) return undefined;
    this.setState({ isBusy: true });
    const response = await task();
    // Another admin may have changed the group in the meantime. So load its current state.
    if (outcomeOf(response) === 'refused') await this._group.load();
    this.setState({ isBusy: false });
    if (isAccepted(response)) return response;
    alertMessage(null, response.message);
    return undefined;
  }

  _changePicture = async (picked: GroupPhoto) => {
    const name = this.state.group.record?.name ?? '';
    const changed = await this._change(() => this._actions.changePicture(name, picked));
    if (!changed) return;
    this._group.update((group) => ({ ...group, picture: changed.result }));
    this.props.onUpdate?.();
  };

  _openPicker = () =>
    this.props.navigateTo('AddMemberGroupChatScreen', {
      selectedUser: this._members(),
      onChange: this._add,
      editing: this.props.editing,
    });

  _add = async (selection: Selection) => {
    const added = selection.filter((user) => !includesUser(this._members(), user));
    if (!added.length || !(await this._change(() => this._actions.add(added)))) return;
    this._setMembers((members) => [...members, ...added.map((user) => ({ ...user, role: 'member' }) as const)]);
    this.props.onUpdate?.();
  };

  _toggleAdmin = async (member: GroupMember) => {
    const role = member.role === 'admin' ? 'member' : 'admin';
    const changed = await this._change(() =>
      role === 'admin' ? this._actions.makeAdmin(member) : this._actions.setRole(member.id_user, role),
    );
    if (!changed) return;
    this._setRole(member, role);
    if (role === 'admin') this.props.onUpdate?.();
  };

  _confirmRemove = (memberToRemove: GroupMember) => this.setState({ memberToRemove });

  _cancel = () => this.setState({ memberToRemove: undefined, isChoosingAdmin: false });

  _remove = async () => {
    const { memberToRemove } = this.state;
    this._cancel();
    if (!memberToRemove || !(await this._change(() => this._actions.remove(memberToRemove)))) return;
    this._setMembers((members) => members.filter(({ id_user }) => id_user !== memberToRemove.id_user));
    this.props.onUpdate?.();
  };

  _leave = async () => {
    if (this.state.isBusy) return;
    this.setState({ isBusy: true });
    // The other admins may have left the group in the meantime. This member must then choose a new admin first.
    await this._group.load();
    this.setState({ isBusy: false }, this._leaveOrChooseAdmin);
  };

  _leaveOrChooseAdmin = () => {
    const others = this._members().filter((member) => !this._isViewer(member));
    if (!this._isAdmin() || !others.length || others.some(({ role }) => role === 'admin')) return void this._leaveGroup();
    this.setState({ isChoosingAdmin: true });
  };

  _chooseAdmin = () => {
    this._cancel();
    const members = this._members().filter((member) => !this._isViewer(member));
    this.props.navigateTo('ChooseAdminGroup', {
      room: this.props.room,
      members,
      selectedUser: members.filter(({ role }) => role === 'admin'),
      onSubmitCallback: this._leaveGroup,
    });
  };

  _leaveGroup = async () => {
    const { navigation, setLoading } = this.props;
    setLoading(true, true);
    const viewer = this._members().find(this._isViewer);
    const hasLeft = await this._change(async () => {
      if (viewer?.role === 'admin' && this._members().length > 1) {
        const response = await this._actions.setRole(viewer.id_user, 'member');
        if (!isAccepted(response)) return response;
        this._setRole(viewer, 'member');
      }
      return this._actions.leave();
    });
    setLoading(false);
    // Leaving has failed, but the steps before that may have changed the roles of some members. So load the group again.
    if (!hasLeft) return void this._group.load();
    await saveRooms(appStore.getState().message.message.filter(({ id }) => id !== this._idGroup));
    backToChats(navigation, 'ExploreScreen');
  };

  _openProfile = ({ id_user: idUser }: GroupMember) => this.props.navigateTo('ProfileScreenNoTab', { idUser });

  _renderMembers() {
    const members = this._members();
    const isAdmin = this._isAdmin();
    const shown = this.state.isShowingAll ? members : members.slice(0, Configs.DEFAULT_DISPLAYED_MEMBER);
    const hidden = members.length - shown.length;
    return (
      <View>
        {shown.map((member) => (
          <GroupMemberRow
            key={member.id_user}
            member={member}
            isChangeable={isAdmin && !this._isViewer(member)}
            onPress={this._openProfile}
            onToggleAdmin={this._toggleAdmin}
            onRemove={this._confirmRemove}
          />
        ))}
        {hidden > 0 && (
          <IconTextLink
            iconRight
            icon="chevron-down"
            text={`${hidden} lainnya   `}
            onPress={() => this.setState({ isShowingAll: true })}
            style={styles.more}
          />
        )}
      </View>
    );
  }

  _renderGroup({ created_at, created_by, list_users, name, picture }: GroupInfo) {
    const isAdmin = this._isAdmin();
    return (
      <>
        <View style={styles.head}>
          <GroupPicture picture={picture || DEFAULT_GROUP_PICTURE} onChange={isAdmin ? this._changePicture : undefined} />
          <Text centered role="heading" size="large" weight={600} color={GUN_METAL}>
            {name}
          </Text>
        </View>
        <Text size="mini" weight={500} color={GUN_METAL} style={styles.count}>
          {`${list_users.length} Members dari ${Configs.MAX_GROUP_MEMBER}`}
        </Text>
        {isAdmin && (
          <MenuRow
            iconName="plus"
            iconColor={WHITE}
            iconBackground={REDDISH}
            title="Add Member"
            titleSize="mini"
            titleWeight={400}
            onPress={this._openPicker}
          />
        )}
        {this._renderMembers()}
        <View style={styles.leave}>
          <MenuRow
            iconName="logout"
            iconColor={RED_GOOGLE}
            title="Keluar dari group"
            titleSize="mini"
            titleColor={RED_GOOGLE}
            onPress={this._leave}
          />
        </View>
        <View style={styles.foot}>
          <Text size="xmini" color={SHIP_GREY}>{`Dibuat oleh ${created_by}`}</Text>
          <Text size="xmini" color={SHIP_GREY}>
            {toNormalDate(created_at, true)}
          </Text>
        </View>
      </>
    );
  }

  render() {
    const { room, navigateBack } = this.props;
    const { group, isBusy, memberToRemove, isChoosingAdmin } = this.state;
    const { record, failure } = group;
    const placeholder: GroupInfo = { name: room?.name ?? '', picture: '', list_users: [], created_by: '', created_at: '' };
    return (
      <Container
        scrollable
        title="Details Group"
        onBack={navigateBack}
        isLoading={isBusy || (!record && !failure)}
        scrollBackgroundColor={WHITE}
        scrollContentContainerStyle={styles.page}
      >
        {failure && !record ? (
          <LoadFailed message={failure.message} onRetry={() => void this._group.load()} />
        ) : (
          this._renderGroup(record ?? placeholder)
        )}
        <ConfirmModal
          isVisible={!!memberToRemove}
          template={memberToRemove && MESSAGE_POP_UP.REMOVE_USER(memberToRemove)}
          onConfirm={this._remove}
          onCancel={this._cancel}
        />
        <ConfirmModal
          isVisible={isChoosingAdmin}
          template={MESSAGE_POP_UP.CHANGE_ADMIN}
          onConfirm={this._chooseAdmin}
          onCancel={this._cancel}
        />
      </Container>
    );
  }
}

export default memberOnlyScreen<Props, Params>(GroupDetailScreen, mapParams);

const styles = StyleSheet.create({
  page: { paddingBottom: WP5 },
  head: { alignItems: 'center', gap: WP3, padding: WP5 },
  count: { paddingHorizontal: WP4, paddingVertical: WP2 },
  more: { marginHorizontal: WP4 },
  leave: { marginTop: WP4, borderTopWidth: 1, borderBottomWidth: 1, borderColor: PALE_GREY },
  foot: { padding: WP4 },
});
