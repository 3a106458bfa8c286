import { PureComponent } from 'react';
import type { Ref } from 'react';

import { getFeedsByTopic, getTrending } from '@/core/api/endpoints/timeline';
import { isAccepted } from '@/core/api/envelope';
import type { TimelinePost } from '@/core/api/records/timelinePost';
import type { UserRecord } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import type { Paging } from '@/core/util/appConstants';
import type { Id } from '@/core/util/read';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { ChallengeBanner } from './ChallengeBanner';
import { FeedCollaborationBanner } from './FeedCollaborationBanner';
import { TimelineFeedList } from './TimelineFeedList';
import { TOPIC } from './topics';
import { TrendingNow } from './TrendingNow';

interface Props {
  idTopic: Id;
  /** The URL of the picture of this week's challenge. */
  challenge?: string;
  isActive: boolean;
  userData: UserRecord;
  navigateTo: NavigateTo;
  feedRef: Ref<TimelineFeedList>;
}

interface State {
  /** `undefined` until the first response has arrived. */
  trending?: readonly TimelinePost[];
}

const TRENDING = { start: 0, limit: 5 };

/**
 * The posts on one topic. Some topics have a banner or the trending posts above them. Use the topic's id as `key`, so that
 * each topic has its own list.
 */
export class TopicFeed extends PureComponent<Props, State> {
  state: State = {};

  _loadTrending = async (): Promise<readonly TimelinePost[] | undefined> => {
    const response = await sendRequest(getTrending, { id_user: this.props.userData.id_user, ...TRENDING });
    if (!isAccepted(response)) {
      this.setState(({ trending = [] }) => ({ trending }));
      return undefined;
    }
    this.setState({ trending: response.result });
    return response.result;
  };

  _load = async (paging: Paging): Promise<readonly TimelinePost[] | undefined> => {
    const { idTopic, userData } = this.props;
    // The first response contains all trending posts. So there is no second page.
    if (idTopic === TOPIC.trending) return paging.start === 0 ? this._loadTrending() : [];
    // Not awaited: the posts must not wait for the trending posts above them.
    if (idTopic === TOPIC.start && paging.start === 0) void this._loadTrending();
    const response = await sendRequest(getFeedsByTopic, {
      id_user: userData.id_user,
      id_topic: idTopic,
      role: 'community',
      ...paging,
    });
    return isAccepted(response) ? response.result : undefined;
  };

  _renderHead() {
    const { idTopic, challenge, navigateTo } = this.props;
    if (idTopic === TOPIC.collaboration) return <FeedCollaborationBanner navigateTo={navigateTo} />;
    if (idTopic === TOPIC.challenge) return <ChallengeBanner image={challenge} />;
    const isShown = idTopic === TOPIC.start || idTopic === TOPIC.trending;
    return isShown ? <TrendingNow posts={this.state.trending} navigateTo={navigateTo} /> : null;
  }

  render() {
    const { isActive, userData, navigateTo, feedRef } = this.props;
    return (
      <TimelineFeedList
        ref={feedRef}
        load={this._load}
        isActive={isActive}
        head={this._renderHead()}
        userData={userData}
        navigateTo={navigateTo}
      />
    );
  }
}
