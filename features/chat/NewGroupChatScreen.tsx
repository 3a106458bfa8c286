import { StackActions } from '@react-navigation/native';
import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { isAccepted } from '@/core/api/envelope';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { Configs, MESSAGE_POP_UP } from '@/core/services/chat/chatConfig';
import { GUN_METAL, PALE_GREY, SHIP_GREY, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP15, WP2, WP4, WP5, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { ConfirmDialog } from '@/ui/kit/dialogs/ConfirmDialog';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { HeaderAction } from '@/ui/kit/headers/HeaderAction';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Icon } from '@/ui/kit/pictures/Icon';
import { BackGuard } from '@/ui/kit/screen/BackGuard';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { createGroup } from './createGroup';
import { DEFAULT_GROUP_PICTURE, uploadPicture } from './groupActions';
import { GroupPicture } from './GroupPicture';
import type { GroupPhoto } from './GroupPicture';
import type { Selection } from './selection';

const mapParams = (getParam: GetParam<'NewGroupChatScreen'>): { members: Selection } => ({
  members: getParam('members', undefined) ?? [],
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params & { navigation: ScreenNavigation };

interface State {
  name: string;
  picture?: GroupPhoto;
  members: Selection;
  isLeaving: boolean;
}

const MAX_NAME_LENGTH = 25;

/** Shown if there was no response. The group may exist, and the next attempt would then create a second one. */
const CHECK_FIRST = 'Cek dulu di daftar chat apakah group sudah dibuat, ya. Kalau belum, coba lagi.';

class NewGroupChatScreen extends Component<Props, State> {
  state: State = { name: '', members: this.props.members, isLeaving: false };

  componentDidMount() {
    if (!this.props.members.length) this.props.navigateTo('ChatScreen', undefined, 'replace');
  }

  /** Closes all screens of this tab except the first one, and opens the chat list. */
  _toChats = () => {
    const { navigation } = this.props;
    navigation.dispatch(StackActions.popToTop());
    navigation.dispatch(StackActions.push('ChatScreen'));
  };

  _write = (name: string) => this.setState({ name });
  _pick = (picture: GroupPhoto) => this.setState({ picture });
  _choose = (members: Selection) => this.setState({ members });
  _showConfirm = () => this.setState({ isLeaving: !this.props.isLoading });
  _stay = () => this.setState({ isLeaving: false });

  _leave = () => {
    this._stay();
    this._toChats();
  };

  _add = () => this.props.navigateTo('AddMemberGroupChatScreen', { selectedUser: this.state.members, onChange: this._choose });

  _remove = (id: Id) => this.setState(({ members }) => ({ members: members.filter(({ id_user }) => id_user !== id) }));

  _create = async () => {
    const { userData, setLoading, isInFront, popToTop, navigateTo } = this.props;
    const { name, members, picture } = this.state;
    setLoading(true, true);
    const upload = await uploadPicture(userData, picture);
    const response = isAccepted(upload) ? await createGroup(userData, { name, members, picture: upload.result }) : upload;
    setLoading(false);
    if (!isAccepted(response)) return alertMessage(null, response.message || CHECK_FIRST);
    if (isInFront()) navigateTo('ChatRoomScreen', { room: response.result, navigateBackCallback: this._toChats });
    else popToTop();
  };

  _renderMembers() {
    const { userData } = this.props;
    return (
      <View style={styles.grid}>
        <View style={styles.member}>
          <Touchable accessibilityLabel="Add" onPress={this._add} style={styles.add}>
            <Icon centered name="plus" type="MaterialCommunityIcons" size="huge" color={SHIP_GREY} />
          </Touchable>
          <Text centered size="tiny" color={SHIP_GREY}>
            Add
          </Text>
        </View>
        <View style={styles.member}>
          <Avatar image={userData.profile_picture} size="regular" />
          <Text centered size="tiny" color={SHIP_GREY}>
            you
          </Text>
        </View>
        {this.state.members.map(({ id_user, full_name, profile_picture }) => (
          <View key={id_user} style={styles.member}>
            <Avatar image={profile_picture} size="regular" />
            <Text centered numberOfLines={1} size="tiny" color={SHIP_GREY}>
              {full_name}
            </Text>
            <Touchable accessibilityLabel={`Keluarkan ${full_name}`} onPress={() => this._remove(id_user)} style={styles.remove}>
              <Icon centered name="close" type="MaterialCommunityIcons" size="mini" color={WHITE} />
            </Touchable>
          </View>
        ))}
      </View>
    );
  }

  render() {
    const { isLoading } = this.props;
    const { name, picture, members, isLeaving } = this.state;
    return (
      <Container
        scrollable
        isAvoidingView
        title="Group Chat"
        onBack={this._showConfirm}
        right={<HeaderAction text="Create" isEnabled={!!name && members.length > 0 && !isLoading} onPress={this._create} />}
        isLoading={isLoading}
        scrollBackgroundColor={WHITE}
        scrollContentContainerStyle={styles.form}
      >
        <BackGuard onBack={this.props.navigateBack} />
        <View style={styles.picture}>
          <GroupPicture picture={picture?.uri ?? DEFAULT_GROUP_PICTURE} onChange={this._pick} />
        </View>
        <InputTextLight
          bordered
          showLength
          label="Group Chat"
          autoCapitalize="sentences"
          placeholder="Group Name"
          value={name}
          onChangeText={this._write}
          maxLength={MAX_NAME_LENGTH}
        />
        <Text size="mini" weight={500} color={GUN_METAL} style={styles.count}>
          {`${members.length + 1} Members dari ${Configs.MAX_GROUP_MEMBER}`}
        </Text>
        {this._renderMembers()}
        <ConfirmDialog
          isVisible={isLeaving}
          template={MESSAGE_POP_UP.EXIT_WARNING}
          onContinue={this._stay}
          onCancel={this._leave}
        />
      </Container>
    );
  }
}

export default memberOnlyScreen<Props, Params>(NewGroupChatScreen, mapParams);

const COLUMNS = 4;

const styles = StyleSheet.create({
  form: { padding: WP5 },
  picture: { alignItems: 'center', marginBottom: WP5 },
  count: { marginTop: WP4, marginBottom: WP4 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: WP4 },
  member: { width: `${100 / COLUMNS}%`, alignItems: 'center', gap: WP2, paddingHorizontal: WP2 },
  add: {
    width: WP15,
    height: WP15,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: WP15 / 2,
    backgroundColor: PALE_GREY,
  },
  remove: {
    position: 'absolute',
    top: 0,
    right: WP2,
    width: WP6,
    height: WP6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: WP6 / 2,
    backgroundColor: SHIP_GREY,
  },
});
