import { Component } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { getProfileDetailV2, getProfileFollowing } from '@/core/api/endpoints/profile';
import { isAccepted, NO_RESPONSE } from '@/core/api/envelope';
import { readFollowEntry } from '@/core/api/records/followEntry';
import type { FollowEntry } from '@/core/api/records/followEntry';
import { sendRequest } from '@/core/api/sendRequest';
import { AppConfig } from '@/core/platform/appConfig';
import { backToChats, openConversation } from '@/core/services/chat/openConversation';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import type { RouteName } from '@/core/services/routeParams';
import { GUN_METAL, PALE_GREY, RED_GOOGLE, REDDISH, WHITE } from '@/core/util/colors';
import { HP2, WP15, WP2, WP4, WP60 } from '@/core/util/sizes';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { List } from '@/ui/kit/lists/List';
import { MenuRow } from '@/ui/kit/menus/MenuRow';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';
import { Text } from '@/ui/kit/texts/Text';
import { FollowItem } from '@/ui/widgets/people/FollowItem';

import { CHAT_PLACEHOLDER } from './chatSkeletonLayout';

const mapParams = (getParam: GetParam<'ContactScreen'>): { fromScreen: RouteName; onRefresh?: () => unknown } => ({
  fromScreen: getParam('fromScreen', 'ExploreScreen'),
  onRefresh: getParam('onRefresh', undefined),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params & { navigation: ScreenNavigation };

interface State {
  suggestion: LoadedRecord<FollowEntry>;
  friends: LoadedRecord<readonly FollowEntry[]>;
}

const Heading = ({ title, children }: { title: string; children?: ReactNode }) => (
  <View style={styles.heading}>
    <Text role="heading" size="small" weight={500} color={GUN_METAL}>
      {title}
    </Text>
    {children}
  </View>
);

/** The people to whom the member can write. */
class ContactScreen extends Component<Props, State> {
  /** Loads Velumo's own account, which answers questions. */
  _suggestion = createRecordLoader<FollowEntry>({
    onChange: (suggestion) => this.setState({ suggestion }),
    load: async () => {
      const { adminAccountId, adminAccountPicture } = AppConfig;
      const response = await sendRequest(getProfileDetailV2, { id_user: adminAccountId });
      if (!isAccepted(response) || Number(response.code) !== 200) return NO_RESPONSE;
      const { account_type, profile_picture } = response.result;
      const admin = readFollowEntry({
        account_type,
        city_name: 'Jakarta Selatan',
        country_name: 'Indonesia',
        full_name: 'Velumo Admin',
        id_user: adminAccountId,
        interest: ['Jakarta Selatan', 'Indonesia'],
        profile_picture: profile_picture || adminAccountPicture,
        verified_status: 'verified',
      });
      return { code: 200, result: admin };
    },
  });

  _friends = createRecordLoader<readonly FollowEntry[]>({
    onChange: (friends) => this.setState({ friends }),
    load: () => {
      const { id_user } = this.props.userData;
      return sendRequest(getProfileFollowing, { followed_by: id_user, id_viewer: id_user });
    },
  });

  state: State = { suggestion: this._suggestion.loaded, friends: this._friends.loaded };

  componentDidMount() {
    void this._load();
    this.props.onRefocus(this._friends.load);
  }

  /**
   * Loads the suggested account first, and then the friends, who are listed below it. Otherwise, the friends could move while
   * the member is about to tap one of them.
   */
  _load = async () => {
    this.setState({ friends: {} });
    await this._suggestion.reset();
    await this._friends.reset();
  };

  _findFriends = () => {
    const { navigateTo, fromScreen, onRefresh } = this.props;
    navigateTo('FindFriendScreen', { isMessage: true, fromScreen, onRefresh });
  };

  _addGroup = () => this.props.navigateTo('AddMemberGroupChatScreen');

  _write = (idUser: string) => {
    const { navigation, fromScreen, onRefresh } = this.props;
    void openConversation(this.props, idUser, { onBack: () => backToChats(navigation, fromScreen), onRefresh });
  };

  _keyExtractor = ({ id_user }: FollowEntry) => id_user;

  _renderPerson = (user: FollowEntry) => (
    <FollowItem user={user} imageSize="xsmall" onPressItem={() => this._write(user.id_user)} style={styles.person} />
  );

  _renderSuggestion() {
    const { record, failure } = this.state.suggestion;
    if (failure) return null;
    return (
      <>
        <Heading title="Suggested" />
        {record ? this._renderPerson(record) : CHAT_PLACEHOLDER}
      </>
    );
  }

  _renderEmpty = () => (
    <EmptyV3
      full={false}
      image={require('@/assets/icons/icBgGroupAdd.png')}
      imageWidth={WP15}
      aspectRatio={1}
      backgroundColor={WHITE}
      title="Tambahkan teman"
      message={'Temukan artist dan pengguna lainnya di\nkomunitas Velumo'}
      actions={<MainButton text="Cari Teman" onPress={this._findFriends} style={styles.find} />}
      style={styles.empty}
    />
  );

  render() {
    const { record: friends, failure } = this.state.friends;
    const hasFriends = !!friends?.length;
    const isLoading = !friends && !failure;
    return (
      <Container title="Contact" onBack={this.props.navigateBack} isLoading={this.props.isLoading}>
        <View style={styles.group}>
          <MenuRow
            iconName="account-multiple-plus"
            iconColor={WHITE}
            iconBackground={REDDISH}
            title="Add Group Chat"
            titleSize="mini"
            titleWeight={500}
            subtitle="Ajak temanmu untuk diskusi bersama"
            onPress={this._addGroup}
          />
        </View>
        <List
          rows={friends}
          keyExtractor={this._keyExtractor}
          renderRow={this._renderPerson}
          header={
            <>
              {this._renderSuggestion()}
              {(hasFriends || isLoading) && (
                <Heading title="Daftar teman">
                  <Touchable onPress={this._findFriends}>
                    <Text size="xmini" weight={400} color={RED_GOOGLE}>
                      Cari Teman
                    </Text>
                  </Touchable>
                </Heading>
              )}
            </>
          }
          placeholder={CHAT_PLACEHOLDER}
          placeholderCount={5}
          empty={this._renderEmpty()}
          hasContentAbove
          hasFailed={!!failure && !friends}
          onRefresh={this._load}
        />
      </Container>
    );
  }
}

export default memberOnlyScreen<Props, Params>(ContactScreen, mapParams);

const styles = StyleSheet.create({
  group: { borderBottomWidth: 1, borderBottomColor: PALE_GREY },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: WP4,
    paddingTop: WP4,
    paddingBottom: WP2,
  },
  person: { marginHorizontal: WP4 },
  empty: { paddingVertical: 2 * HP2 },
  find: { width: WP60, marginTop: HP2 },
});
