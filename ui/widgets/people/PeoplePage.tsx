import { Component } from 'react';

import type { FollowEntry } from '@/core/api/records/followEntry';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { WP20 } from '@/core/util/sizes';
import { Container } from '@/ui/kit/screen/Container';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';

import { FollowList } from './FollowList';

interface Props extends Pick<MemberScreenProps, 'userData' | 'navigateTo' | 'navigateBack'> {
  title: string;
  /** Loads all members at once. Resolves with undefined if the request was refused or got no response. */
  load: () => Promise<readonly FollowEntry[] | undefined>;
  emptyMessage: string;
}

interface State {
  people: PagedRows<FollowEntry>;
}

/** A screen that only contains a list of members. */
export class PeoplePage extends Component<Props, State> {
  _people = createListLoader<FollowEntry>({
    keyExtractor: ({ id_user }) => id_user,
    onChange: (people) => this.setState({ people }),
    load: () => this.props.load(),
  });

  state: State = { people: this._people.page };

  componentDidMount() {
    void this._people.reload();
  }

  render() {
    const { title, emptyMessage, userData, navigateTo, navigateBack } = this.props;
    const { people } = this.state;
    return (
      <Container title={title} onBack={navigateBack}>
        <FollowList
          {...people}
          disablePullToRefresh
          dataSource={people.rows}
          idViewer={userData.id_user}
          navigateTo={navigateTo}
          onRefresh={this._people.reload}
          emptyMessage={emptyMessage}
          // Without this padding, the tab bar could cover the last members of the list.
          contentContainerStyle={{ paddingBottom: WP20 }}
        />
      </Container>
    );
  }
}
