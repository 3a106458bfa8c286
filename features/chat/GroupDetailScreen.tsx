import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getGroupDetail } from '@/core/api/endpoints/chat';
import { isAccepted, NO_RESPONSE } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { GroupInfo, GroupMember } from '@/core/api/records/groupInfo';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { Configs, MESSAGE_POP_UP } from '@/core/services/chat/chatConfig';
import { backToChats } from '@/core/services/chat/openConversation';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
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

  state: State = { group: this._group.loaded, isShowingAll: false, isChoosingAdmin: false };

  componentDidMount() {
    if (this._idGroup) void this._group.load();
    else this.props.navigateTo('ChatScreen', undefined, 'replace');
  }

  _members = () => this.state.group.record?.list_users ?? [];
  _isViewer = ({ id_user }: GroupMember) => id_user === this.props.userData.id_user;
  _isAdmin = () => this._members().some((member) => this._isViewer(member) && member.role === 'admin');

  /** Changes the group, and loads it again. If the change fails, shows an alert and resolves with false. */
  async _change(task: () => Promise<ApiResult>): Promise<boolean> {
    const { onUpdate, setLoading } = this.props;
    setLoading(true, true);
    const response = await task().catch(() => NO_RESPONSE);
    await this._group.load();
    setLoading(false);
    if (isAccepted(response)) onUpdate?.();
    else alertMessage(null, response.message);
    return isAccepted(response);
  }

  _changePicture = (picked: GroupPhoto) =>
    void this._change(() => this._actions.changePicture(this.state.group.record?.name ?? '', picked));

  _openPicker = () =>
    this.props.navigateTo('AddMemberGroupChatScreen', {
      selectedUser: this._members(),
      onChange: this._add,
      editing: this.props.editing,
    });

  _add = (selection: Selection) => {
    const added = selection.filter((user) => !includesUser(this._members(), user));
    if (added.length) void this._change(() => this._actions.add(added));
  };

  _toggleAdmin = (member: GroupMember) =>
    void this._change(() =>
      member.role === 'admin' ? this._actions.setRole(member.id_user, 'member') : this._actions.makeAdmin(member),
    );

  _confirmRemove = (memberToRemove: GroupMember) => this.setState({ memberToRemove });

  _cancel = () => this.setState({ memberToRemove: undefined, isChoosingAdmin: false });

  _remove = () => {
    const { memberToRemove } = this.state;
    this._cancel();
    if (memberToRemove) void this._change(() => this._actions.remove(memberToRemove));
  };

  _leave = () => {
    const others = this._members().filter((member) => !this._isViewer(member));
    if (!this._isAdmin() || !others.length || others.some(({ role }) => role === 'admin')) void this._leaveGroup();
    else this.setState({ isChoosingAdmin: true });
  };

  _chooseAdmin = () => {
    this._cancel();
    this.props.navigateTo('ChooseAdminGroup', {
      room: this.props.room,
      members: this._members().filter((member) => !this._isViewer(member)),
      onSubmitCallback: this._leaveGroup,
    });
  };

  _leaveGroup = async () => {
    const hasLeft = await this._change(async () => {
      if (this._isAdmin()) {
        const response = await this._actions.setRole(this.props.userData.id_user, 'member');
        if (!isAccepted(response)) return response;
      }
      return this._actions.leave();
    });
    if (hasLeft) backToChats(this.props.navigation, 'ExploreScreen');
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
    const { room, isLoading, navigateBack } = this.props;
    const { group, memberToRemove, isChoosingAdmin } = this.state;
    const { record, failure } = group;
    const placeholder: GroupInfo = { name: room?.name ?? '', picture: '', list_users: [], created_by: '', created_at: '' };
    return (
      <Container
        scrollable
        title="Details Group"
        onBack={navigateBack}
        isLoading={isLoading || (!record && !failure)}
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
