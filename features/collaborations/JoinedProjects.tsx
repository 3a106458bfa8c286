import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getJoinedProject } from '@/core/api/endpoints/collaborations';
import type { JoinedProject } from '@/core/api/records/project';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { GREEN, GREY_CALM_SEMI, GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { toLongDate } from '@/core/util/dates';
import { formatDate } from '@/core/util/dateText';
import type { Id } from '@/core/util/read';
import { WP1, WP100, WP4, WP60 } from '@/core/util/sizes';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Icon } from '@/ui/kit/pictures/Icon';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { Empty } from '@/ui/kit/states/Empty';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';

import { DetailText, ProjectGroups } from './ProjectGroups';
import type { ProjectGroup } from './ProjectGroups';

interface Props extends Pick<EnhancedScreenProps, 'navigateTo' | 'onRefocus'> {
  idUser: Id | undefined;
  /** Opens the explore tab, where the member can find something to join. */
  onExplore: () => void;
}

interface State {
  joined: LoadedRecord<readonly JoinedProject[]>;
}

/** The text for the payment of a live session, by `status`. For other values of `status`, nothing is shown. */
const PAYMENTS: Readonly<Record<string, { text: string; color: string } | undefined>> = {
  confirm: { text: 'Payment Done', color: GREEN },
  pending: { text: 'Payment Process', color: GREY_CALM_SEMI },
};

function SessionDetails({ speaker, additional_data: { date }, status }: JoinedProject) {
  const payment = PAYMENTS[status];
  const start = formatDate(date?.start, 'ddd, D MMMM YYYY | HH:mm');
  return (
    <>
      <DetailText>
        Connect with{' '}
        <Text size="xmini" weight={500} color={SHIP_GREY}>
          {speaker}
        </Text>
      </DetailText>
      {start ? <DetailText>{`Schedule: ${start}\u00a0WIB`}</DetailText> : null}
      {payment && (
        <View style={styles.payment}>
          <Icon centered type="MaterialCommunityIcons" name="check-circle" size="mini" color={payment.color} />
          <Text size="xmini" weight={500} color={payment.color}>
            {payment.text}
          </Text>
        </View>
      )}
    </>
  );
}

/** The live sessions and auditions that a member has joined. */
export class JoinedProjects extends Component<Props, State> {
  _joined = createRecordLoader<readonly JoinedProject[]>({
    onChange: (joined) => this.setState({ joined }),
    load: () => sendRequest(getJoinedProject, { id_user: this.props.idUser }),
  });

  state: State = { joined: this._joined.loaded };

  componentDidMount() {
    void this._joined.load();
    this.props.onRefocus(this._joined.load);
  }

  _groups(joined: readonly JoinedProject[]): ProjectGroup<JoinedProject>[] {
    const { navigateTo } = this.props;
    return [
      {
        heading: 'Velumo Connect',
        data: joined.filter(({ category }) => category === 'velumeet'),
        clickHandler: ({ id_ads }) => navigateTo('SessionDetail', { id_ads }),
        renderDetails: SessionDetails,
      },
      {
        heading: 'Submission',
        data: joined.filter(({ category }) => category.includes('submission')),
        clickHandler: ({ id_ads }) => navigateTo('AdsDetailScreenNoTab', { id_ads }),
        renderDetails: ({ submission_by: name, created_at: date }) => (
          <>
            <DetailText>{`Submission by: ${name}`}</DetailText>
            {toLongDate(date) ? <DetailText>{`Registered: ${toLongDate(date)}`}</DetailText> : null}
          </>
        ),
      },
    ];
  }

  _renderGroups = (joined: readonly JoinedProject[]) => (
    <ProjectGroups
      groups={this._groups(joined)}
      imageSize="huge"
      empty={
        <Empty
          image={require('@/assets/images/joinedEmptyState.png')}
          imageWidth={WP100}
          aspectRatio={3 / 2}
          message={
            <View>
              <Text centered size="mini" color={SHIP_GREY}>
                You haven’t joined any project yet.
              </Text>
              <Text centered size="mini" weight={500} color={GUN_METAL}>
                Let’s find something awesome for you.
              </Text>
            </View>
          }
          actions={<MainButton text="Go to Explore" onPress={this.props.onExplore} style={styles.explore} />}
        />
      }
    />
  );

  render() {
    return (
      <LoadedView {...this.state.joined} onRetry={this._joined.load}>
        {this._renderGroups}
      </LoadedView>
    );
  }
}

const styles = StyleSheet.create({
  payment: { flexDirection: 'row', alignItems: 'center', gap: WP1 },
  explore: { width: WP60, marginTop: WP4 },
});
