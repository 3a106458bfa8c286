import { Component, Fragment } from 'react';
import { StyleSheet } from 'react-native';

import { AppConfig } from '@/core/platform/appConfig';
import { buildName } from '@/core/platform/buildName';
import { openConversation } from '@/core/services/chat/openConversation';
import { openMembership } from '@/core/services/openMembership';
import { GREY_LIGHT, PALE_GREY, PALE_GREY_TWO, WHITE } from '@/core/util/colors';
import { WP5 } from '@/core/util/sizes';
import { isAndroid } from '@/core/util/system';
import { isPremiumUser } from '@/core/util/validators';
import { MenuLine, MenuRow } from '@/ui/kit/menus/MenuRow';
import type { MenuRowProps } from '@/ui/kit/menus/MenuRow';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { PageScroll } from '@/ui/kit/screen/PageScroll';
import { Text } from '@/ui/kit/texts/Text';

import { signOut } from './signOut';

interface SettingRow extends Pick<MenuRowProps, 'title' | 'titleWeight' | 'image' | 'iconName' | 'onPress'> {
  isVisible?: boolean;
}

class SettingScreen extends Component<MemberOnlyScreenProps> {
  _shareProfile = () => {
    const {
      userData: { id_user: id = '' },
      navigateTo,
    } = this.props;
    navigateTo('ShareScreen', { id_artist: id, id, type: 'profile', title: 'Bagikan Profile' });
  };

  _onPressChatAdmin = () => void openConversation(this.props, AppConfig.adminAccountId);

  _logOut = () => void signOut();

  _rows(): SettingRow[] {
    const {
      navigateTo,
      userData: { account_type: account, registered_via: origin },
    } = this.props;
    return [
      {
        title: 'Daftar Pembelian',
        image: require('@/assets/icons/icPurchases.png'),
        onPress: () => navigateTo('PaymentHistory'),
      },
      {
        title: 'Premium Member Benefit',
        titleWeight: 400,
        image: require('@/assets/icons/badgePremium.png'),
        isVisible: isPremiumUser(account) && isAndroid,
        onPress: () => openMembership(navigateTo, null),
      },
      { title: 'Invite Friends', iconName: 'account-multiple-plus', onPress: () => navigateTo('InviteFriendsScreen') },
      {
        title: 'Change Password',
        iconName: 'lock',
        // Members who signed up with another service, e.g. Google, have no Velumo password.
        isVisible: !origin || origin === 'email',
        onPress: () => navigateTo('ProfileUpdatePasswordScreen'),
      },
      { title: 'Share My Profile', iconName: 'share-variant', onPress: this._shareProfile },
      { title: 'Feedback & Report', iconName: 'message-text', onPress: () => navigateTo('FeedbackScreen') },
      { title: 'Need help?', iconName: 'forum', onPress: this._onPressChatAdmin },
      { title: 'Log out', iconName: 'exit-to-app', onPress: this._logOut },
    ];
  }

  render() {
    return (
      <Container
        title="Settings"
        colors={[PALE_GREY_TWO, PALE_GREY_TWO]}
        headerBackground={WHITE}
        isLoading={this.props.isLoading}
        onBack={this.props.navigateBack}
      >
        <PageScroll>
          {this._rows().map(
            ({ isVisible = true, ...row }) =>
              isVisible && (
                <Fragment key={row.title}>
                  <MenuRow {...row} imageSize={WP5} />
                  <MenuLine color={PALE_GREY} />
                </Fragment>
              ),
          )}
          <Text size="tiny" color={GREY_LIGHT} style={styles.build}>
            {buildName}
          </Text>
        </PageScroll>
      </Container>
    );
  }
}

export default memberOnlyScreen(SettingScreen);

const styles = StyleSheet.create({ build: { padding: WP5 } });
