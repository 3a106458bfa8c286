import { Component, createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import { getSubscriptionDetail } from '@/core/api/endpoints/membership';
import { getFeeds, getListTopics } from '@/core/api/endpoints/timeline';
import { isAccepted } from '@/core/api/envelope';
import { hasPaidMembership } from '@/core/api/records/premiumUserInfo';
import type { TimelineTopic } from '@/core/api/records/timelineTopic';
import { sendRequest } from '@/core/api/sendRequest';
import { onOwnChange } from '@/core/services/changes/ownChanges';
import { FEED_LIFETIME_MS, onAppReturn } from '@/core/services/onAppReturn';
import type { RootState } from '@/core/store/rootReducer';
import { sharedSound } from '@/core/store/sharedSound';
import { appStore } from '@/core/store/store';
import { timelineDispatcher } from '@/core/store/timeline';
import type { Paging } from '@/core/util/appConstants';
import { PALE_WHITE, WHITE } from '@/core/util/colors';
import { readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import { BackGuard } from '@/ui/kit/screen/BackGuard';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { SlidingPages } from '@/ui/kit/tabs/SlidingPages';

import { NewsFeedTab } from './NewsFeedTab';
import { TimelineFeedList } from './TimelineFeedList';
import { TimelineHeader } from './TimelineHeader';
import { TopicFeed } from './TopicFeed';
import { TOPIC } from './topics';

const mapParams = (getParam: GetParam<'TimelineScreen'>) => ({
  allowBack: getParam('allowBack', false),
  defaultTab: getParam('defaultTab', ''),
  firstTopic: readId(getParam('paramsTopicId', '') || getParam('topicId', '')),
});

interface StoreProps {
  /** The id of the topic that another screen has selected for the timeline. Null if there is none. */
  pendingTopic: Id | null;
  newMessageCount: number;
  follows: RootState['follows'];
  setTopicId: (id: Id | null) => void;
}

interface Props extends MemberScreenProps, StoreProps, ReturnType<typeof mapParams> {
  navigation: ScreenNavigation;
}

interface State {
  index: number;
  topicId: Id;
  /** `undefined` until the first response has arrived. */
  topics?: readonly TimelineTopic[];
  isPremium: boolean;
}

const COMMUNITY = 0;
const CIRCLE = 1;
const PAGES = 2;

/** Shows the posts of the community by topic, and the posts of the members that the viewer follows. */
class TimelineScreen extends Component<Props, State> {
  state: State = {
    index: this.props.defaultTab === 'circle' ? CIRCLE : COMMUNITY,
    topicId: this.props.firstTopic || this.props.pendingTopic || TOPIC.start,
    isPremium: false,
  };

  _community = createRef<TimelineFeedList>();
  _circle = createRef<TimelineFeedList>();
  /** True if the posts must be loaded again when the member returns to this screen. */
  _isOutdated = false;

  componentDidMount() {
    const { onRefocus, pendingTopic, setTopicId, addCleanups } = this.props;
    if (pendingTopic) setTopicId(null);
    addCleanups(
      onOwnChange(({ kind, deletedId }) => kind === 'post' && !deletedId && this._refreshPosts()),
      onAppReturn(this._refresh, FEED_LIFETIME_MS),
    );
    void this._loadMembership();
    this._onFocus();
    onRefocus(this._onFocus);
  }

  componentDidUpdate({ follows: previousFollows, userData: previous }: Props) {
    const { follows, userData } = this.props;
    // The member may have bought a membership on another screen.
    if (previous.account_type !== userData.account_type) void this._loadMembership();
    // Load the posts again if the member's name or picture has changed, because the member's own posts show both. In the tab
    // CIRCLE, also load them again after the member has followed or unfollowed somebody.
    const isRenamed = previous.full_name !== userData.full_name || previous.profile_picture !== userData.profile_picture;
    if (isRenamed || (follows !== previousFollows && this.state.index === CIRCLE)) this._refreshPosts();
    this._takePendingTopic();
  }

  async _loadTopics() {
    const response = await sendRequest(getListTopics, {});
    this.setState(({ topics = [] }) => ({ topics: isAccepted(response) ? response.result : topics }));
  }

  async _loadMembership() {
    const { id_user } = this.props.userData;
    if (!id_user) return;
    const response = await sendRequest(getSubscriptionDetail, { id_user });
    if (isAccepted(response)) this.setState({ isPremium: hasPaidMembership(response.result) });
  }

  /**
   * Call this when the posts may have changed on the service. Loads those of the visible tab again, now or when the member
   * returns to this screen. The other tab always loads its posts when the member opens it.
   */
  _refreshPosts = () => {
    this._isOutdated = !this.props.isInFront();
    if (!this._isOutdated) this._feedAt(this.state.index)?.refresh();
  };

  /** Called after the app was offline, or in the background for a long time. */
  _refresh = () => {
    void this._loadTopics();
    void this._loadMembership();
    this._refreshPosts();
  };

  /** Called when the screen opens and each time the member returns to it. */
  _onFocus = () => {
    if (!this.state.topics?.length) void this._loadTopics();
    if (appStore.getState().timeline.isNeedReload) {
      appStore.dispatch(timelineDispatcher.shouldReloadFeed(false));
      this._feedAt(this.state.index)?.reload();
    } else if (this._isOutdated) {
      this._refreshPosts();
    }
    this._takePendingTopic();
  };

  _onBack = () => {
    const { allowBack, navigation, navigateBack, navigateTo } = this.props;
    if (allowBack || navigation.getState().index > 0) navigateBack();
    else navigateTo('ExploreStack', { screen: 'ExploreScreen', pop: true });
  };

  /**
   * Shows the topic that another screen has put into the Redux store, and removes the topic from the store. Does nothing if
   * this screen isn't focused.
   */
  _takePendingTopic() {
    const { setTopicId, isInFront } = this.props;
    // Don't use `this.props.pendingTopic`. If several updates happen at once, it may still have its old value.
    const pendingTopic = appStore.getState().timeline.topicId;
    if (!pendingTopic || !isInFront()) return;
    setTopicId(null);
    this._showTopic(pendingTopic);
    this._onTabPress(COMMUNITY);
  }

  _showTopic(topicId: Id) {
    sharedSound.stopWhenHidden();
    if (topicId === this.state.topicId) this._community.current?.reload();
    else this.setState({ topicId });
  }

  _onPressTopic = ({ id_topic: id }: TimelineTopic) => this._showTopic(id);

  _onTabPress = (index: number) => {
    if (index === this.state.index) return;
    sharedSound.stopWhenHidden();
    this.setState({ index });
  };

  _feedAt = (index: number) => (index === COMMUNITY ? this._community : this._circle).current;

  _onPageSettled = (index: number) => this._feedAt(index)?.reload();

  _loadCircle = async (paging: Paging) => {
    const { id_user } = this.props.userData;
    // Guests follow nobody, and the service may refuse a request without a member.
    if (!id_user) return [];
    const response = await sendRequest(getFeeds, { id_user, role: 'circle', ...paging });
    return isAccepted(response) ? response.result : undefined;
  };

  _renderHeader = () => {
    const { navigateTo, newMessageCount } = this.props;
    const { index, topics, topicId, isPremium } = this.state;
    return (
      <TimelineHeader
        index={index}
        onTabPress={this._onTabPress}
        topics={topics}
        topicId={topicId}
        onTopicPress={this._onPressTopic}
        isPremium={isPremium}
        navigateTo={navigateTo}
        newMessageCount={newMessageCount}
      />
    );
  };

  _renderCommunity() {
    const { userData, navigateTo } = this.props;
    const { index, topicId, topics } = this.state;
    if (topicId === TOPIC.news) return <NewsFeedTab navigateTo={navigateTo} />;
    return (
      <TopicFeed
        // Without this key, the list would still show the posts of the previous topic.
        key={topicId}
        feedRef={this._community}
        idTopic={topicId}
        challenge={topics?.find((topic) => topic.id_topic === TOPIC.challenge)?.image}
        isActive={index === COMMUNITY}
        userData={userData}
        navigateTo={navigateTo}
      />
    );
  }

  _renderCircle() {
    const { userData, navigateTo } = this.props;
    return (
      <TimelineFeedList
        ref={this._circle}
        load={this._loadCircle}
        isActive={this.state.index === CIRCLE}
        userData={userData}
        navigateTo={navigateTo}
      />
    );
  }

  render() {
    return (
      <Container isTimeline headerBackground={WHITE} renderHeader={this._renderHeader} onBackOnline={this._refresh}>
        <BackGuard isSwipeEnabled onBack={this._onBack} />
        <View style={styles.pages}>
          <SlidingPages
            isEager
            index={this.state.index}
            count={PAGES}
            renderPage={(page) => (page === COMMUNITY ? this._renderCommunity() : this._renderCircle())}
            onPageSettled={this._onPageSettled}
          />
        </View>
      </Container>
    );
  }
}

const mapState = ({ timeline, message, follows }: RootState) => ({
  pendingTopic: timeline.topicId,
  newMessageCount: message.newMessageCount,
  follows,
});

export default connect(mapState, { setTopicId: timelineDispatcher.setTopicId })(
  memberScreen<Props, ReturnType<typeof mapParams>>(TimelineScreen, mapParams),
);

const styles = StyleSheet.create({
  pages: { flex: 1, backgroundColor: PALE_WHITE },
});
