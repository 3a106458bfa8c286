import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getVoucherUser } from '@/core/api/endpoints/vouchers';
import { isAccepted } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { TEAL, WHITE } from '@/core/util/colors';
import { WP1, WP100, WP3, WP4 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { Tabs } from '@/ui/kit/tabs/Tabs';

import { CreatedProjects } from './CreatedProjects';
import { JoinedProjects } from './JoinedProjects';

interface State {
  index: number;
  vouchers: number;
}

const TABS = [{ title: 'JOINED' }, { title: 'CREATED' }];

/** Shows the projects that the member has joined and those that they have published, in two tabs. */
class ProjectDashboard extends Component<MemberOnlyScreenProps, State> {
  state: State = { index: 0, vouchers: 0 };

  componentDidMount() {
    void this._getVouchers();
  }

  async _getVouchers() {
    const response = await sendRequest(getVoucherUser, { id_user: this.props.userData.id_user });
    if (isAccepted(response)) this.setState({ vouchers: response.result.length });
  }

  onSwitchTab = (index: number) => this.setState({ index });

  _explore = () => {
    const { navigateBack, navigateTo } = this.props;
    navigateBack();
    navigateTo('ExploreStack', { screen: 'ExploreScreen', pop: true });
  };

  renderScene = (index: number) => {
    const { userData, navigateTo, onRefocus } = this.props;
    const tab = { idUser: userData.id_user, navigateTo, onRefocus };
    return index === 1 ? <CreatedProjects {...tab} /> : <JoinedProjects {...tab} onExplore={this._explore} />;
  };

  render() {
    const { navigateTo, navigateBack } = this.props;
    return (
      <Container
        title="Activity Dashboard"
        onBack={navigateBack}
        right={
          <View style={styles.vouchers}>
            <ButtonV2
              text={`My Voucher (${this.state.vouchers})`}
              textSize="tiny"
              textColor={WHITE}
              color={TEAL}
              onPress={() => navigateTo('VoucherListScreen')}
              style={styles.pill}
            />
          </View>
        }
      >
        <Tabs
          noSwipe
          variant="orange"
          tabs={TABS}
          index={this.state.index}
          onIndexChange={this.onSwitchTab}
          renderPage={this.renderScene}
        />
      </Container>
    );
  }
}

export default memberOnlyScreen(ProjectDashboard);

const styles = StyleSheet.create({
  vouchers: { paddingRight: WP4 },
  pill: { paddingVertical: WP1, paddingHorizontal: WP3, borderRadius: WP100 },
});
