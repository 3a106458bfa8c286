import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getCreatedProject } from '@/core/api/endpoints/collaborations';
import type { CreatedProject, CreatedProjectGroups } from '@/core/api/records/project';
import { sendRequest } from '@/core/api/sendRequest';
import { AppConfig } from '@/core/platform/appConfig';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import { GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { formatDate } from '@/core/util/dateText';
import type { Id } from '@/core/util/read';
import { HP6, WP1, WP100, WP90 } from '@/core/util/sizes';
import { CreateAddButton } from '@/ui/kit/buttons/CreateAddButton';
import { Icon } from '@/ui/kit/pictures/Icon';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { Empty } from '@/ui/kit/states/Empty';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';

import { DetailText, ProjectGroups } from './ProjectGroups';
import type { ProjectGroup } from './ProjectGroups';

interface Props extends Pick<EnhancedScreenProps, 'navigateTo' | 'onRefocus'> {
  idUser: Id | undefined;
}

interface State {
  created: LoadedRecord<CreatedProjectGroups>;
}

const createDetails = (unit: string) =>
  function Details({ total_viewers: viewers, total_request: requests, created_at: date, status }: CreatedProject) {
    const createdAt = formatDate(date, 'D MMMM YYYY HH:mm');
    const statusText = status && status !== 'active' ? `(${status})` : '';
    return (
      <>
        <View style={styles.count}>
          <Icon centered type="MaterialCommunityIcons" name="account-circle-outline" size="mini" color={SHIP_GREY} />
          <DetailText>{`${viewers ?? requests} ${unit}`}</DetailText>
        </View>
        <DetailText>{[createdAt && `Created: ${createdAt}`, statusText].filter(Boolean).join(' ')}</DetailText>
      </>
    );
  };

const requestDetails = createDetails('requests');
const viewerDetails = createDetails('viewers');

/** The collaborations, auditions and artist pages that a member has published. */
export class CreatedProjects extends Component<Props, State> {
  _created = createRecordLoader<CreatedProjectGroups>({
    onChange: (created) => this.setState({ created }),
    load: () => sendRequest(getCreatedProject, { id_user: this.props.idUser }),
  });

  state: State = { created: this._created.loaded };

  componentDidMount() {
    void this._created.load();
    this.props.onRefocus(this._created.load);
  }

  _groups({ collaboration, submission, band }: CreatedProjectGroups): ProjectGroup<CreatedProject>[] {
    const { navigateTo } = this.props;
    return [
      {
        heading: 'Collaboration',
        data: collaboration,
        clickHandler: ({ id_ads }) => navigateTo('AdRequests', { id_ads }),
        renderDetails: requestDetails,
      },
      {
        heading: 'Submission',
        data: submission,
        clickHandler: () => NavigateToInternalBrowser({ title: 'Velumo Business', url: AppConfig.businessUrl }),
        renderDetails: requestDetails,
      },
      {
        heading: 'Artist Spotlight',
        data: band,
        clickHandler: ({ id_ads }) => navigateTo('AdsDetailScreenNoTab', { id_ads }),
        renderDetails: viewerDetails,
      },
    ];
  }

  _renderGroups = (created: CreatedProjectGroups) => (
    <ProjectGroups
      groups={this._groups(created)}
      imageSize="massive"
      empty={
        <Empty
          image={require('@/assets/images/empty_experience.png')}
          imageWidth={WP100 / 1.6}
          aspectRatio={1}
          style={styles.empty}
          message={
            <View>
              <Text centered size="mini" color={SHIP_GREY}>
                You don’t have any created project,
              </Text>
              <Text centered size="mini" weight={500} color={GUN_METAL}>
                Let’s make new one.
              </Text>
            </View>
          }
          actions={
            <View style={styles.buttons}>
              <CreateAddButton showButtonsOnly navigateTo={this.props.navigateTo} />
            </View>
          }
        />
      }
    />
  );

  render() {
    return (
      <LoadedView {...this.state.created} onRetry={this._created.load}>
        {this._renderGroups}
      </LoadedView>
    );
  }
}

const styles = StyleSheet.create({
  count: { flexDirection: 'row', alignItems: 'center', gap: WP1 },
  empty: { justifyContent: 'flex-start', paddingTop: HP6 },
  buttons: { width: WP90 },
});
