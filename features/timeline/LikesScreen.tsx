import { Component } from 'react';

import { ask } from '@/core/api/ask';
import { getFeedLikes } from '@/core/api/endpoints/timeline';
import { isAccepted } from '@/core/api/envelope';
import type { FollowEntry } from '@/core/api/records/followEntry';
import { paging } from '@/core/util/paging';
import type { PagedRows } from '@/core/util/paging';
import { readId } from '@/core/util/read';
import { WP20 } from '@/core/util/sizes';
import { Container } from '@/ui/kit/Container';
import { memberScreen } from '@/ui/kit/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/memberScreen';
import type { GetParam } from '@/ui/kit/screenProps';
import { FollowList } from '@/ui/widgets/people/FollowList';

const mapParams = (getParam: GetParam<'LikesScreen'>) => ({ idTimeline: readId(getParam('idTimeline', '')) });

type Params = ReturnType<typeof mapParams>;

interface State {
  people: PagedRows<FollowEntry>;
}

/** The newest ones; the service tells how many there are in all. */
const SHOWN_LIKES = 100;

/** The members who like a post. */
class LikesScreen extends Component<MemberScreenProps & Params, State> {
  _people = paging<FollowEntry>({
    limit: SHOWN_LIKES,
    keyOf: ({ id_user }) => id_user,
    onChange: (people) => this.setState({ people }),
    load: async ({ limit }) => {
      const { idTimeline, userData } = this.props;
      const answer = await ask(getFeedLikes, { id_timeline: idTimeline, id_viewer: userData.id_user, limit });
      return isAccepted(answer) ? answer.result.user_like : undefined;
    },
  });

  state: State = { people: this._people.page };

  componentDidMount() {
    void this._people.reload();
  }

  render() {
    const { userData, navigateTo, navigateBack } = this.props;
    const { people } = this.state;
    return (
      <Container title="Menyukai Post ini" onBack={navigateBack}>
        <FollowList
          {...people}
          noPull
          dataSource={people.rows}
          idViewer={userData.id_user}
          navigateTo={navigateTo}
          onRefresh={this._people.reload}
          emptyMessage="No likes available"
          // The tab bar stands over the end of the list.
          contentContainerStyle={{ paddingBottom: WP20 }}
        />
      </Container>
    );
  }
}

export default memberScreen<MemberScreenProps & Params, Params>(LikesScreen, mapParams);
