import { Component } from 'react';
import { connect } from 'react-redux';

import { getFeedLikes } from '@/core/api/endpoints/timeline';
import { isAccepted } from '@/core/api/envelope';
import type { FollowEntry } from '@/core/api/records/followEntry';
import type { RootState } from '@/core/store/rootReducer';
import { readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import { WP20 } from '@/core/util/sizes';
import { Container } from '@/ui/kit/Container';
import { _enhancedNavigation } from '@/ui/kit/enhancedNavigation';
import { HeaderNormal } from '@/ui/kit/HeaderNormal';
import type { EnhancedScreenProps, GetParamOf } from '@/ui/kit/screenProps';
import { FollowList } from '@/ui/widgets/people/FollowList';

interface Props extends EnhancedScreenProps {
  idTimeline: Id;
  idViewer: Id | undefined;
}

interface State {
  people?: readonly FollowEntry[];
  isFailed: boolean;
}

const LIMIT = 100;

/** The members who like a post. */
class LikesScreen extends Component<Props, State> {
  state: State = { isFailed: false };

  componentDidMount() {
    void this._getLikes();
  }

  _getLikes = async () => {
    const { dispatch, idTimeline, idViewer } = this.props;
    this.setState({ isFailed: false });
    const parameters = { id_timeline: idTimeline, id_viewer: idViewer, limit: LIMIT };
    const answer = await dispatch(getFeedLikes, parameters, undefined, true, false);
    if (isAccepted(answer)) this.setState({ people: answer.result.user_like });
    else this.setState({ isFailed: true });
  };

  _renderHeader = () => (
    <HeaderNormal
      centered
      withExtraPadding
      shadow
      text="Menyukai Post ini"
      iconLeftOnPress={this.props.navigateBack}
    />
  );

  render() {
    const { idViewer, navigateTo } = this.props;
    return (
      <Container renderHeader={this._renderHeader}>
        <FollowList
          dataSource={this.state.people}
          isFailed={this.state.isFailed}
          idViewer={idViewer}
          navigateTo={navigateTo}
          noPull
          onRefresh={this._getLikes}
          emptyMessage="No likes available"
          // The tab bar stands over the end of the list.
          contentContainerStyle={{ paddingBottom: WP20 }}
        />
      </Container>
    );
  }
}

const mapParams = (getParam: GetParamOf<'LikesScreen'>) => ({ idTimeline: readId(getParam('idTimeline', '')) });

export default connect(({ auth }: RootState) => ({ idViewer: auth.user.id_user }))(
  _enhancedNavigation<Props, { idTimeline: Id }>(LikesScreen, mapParams),
);
