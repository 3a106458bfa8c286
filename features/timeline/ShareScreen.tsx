import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { isAccepted, mapResult } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { isTimelinePost } from '@/core/api/records/timelinePost';
import type { TimelinePost } from '@/core/api/records/timelinePost';
import { publishShare } from '@/core/services/changes/createEndpoints';
import { publish } from '@/core/services/changes/publication';
import { fetchPost } from '@/core/services/fetchPost';
import { GREY_PLACEHOLDER, GUN_METAL, WHITE } from '@/core/util/colors';
import { readId } from '@/core/util/read';
import { HP25, WP100, WP3, WP4, WP5 } from '@/core/util/sizes';
import { AutoGrowTextInput } from '@/ui/kit/fields/AutoGrowTextInput';
import { ConfirmLeave } from '@/ui/kit/forms/ConfirmLeave';
import { HeaderAction } from '@/ui/kit/headers/HeaderAction';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';
import { ExploreComponent } from '@/ui/widgets/cards/ExploreComponent';
import { ProfileComponent } from '@/ui/widgets/people/ProfileComponent';
import { SharedFeedCard } from '@/ui/widgets/share/SharedFeedCard';
import { SharedRecord } from '@/ui/widgets/share/SharedRecord';

import { returnToTimeline } from './returnToTimeline';
import { shareRequest } from './shareRequest';

const mapParams = (getParam: GetParam<'ShareScreen'>) => ({
  item: {
    id: readId(getParam('id', '')),
    type: getParam('type', 'timeline'),
    title: getParam('title', 'Buat Post'),
    id_artist: readId(getParam('id_artist', '')),
    id_episode: readId(getParam('id_episode', '')),
  },
  /** The member's comment from an earlier attempt to share, if that attempt failed. Otherwise empty. */
  firstDescription: getParam('description', ''),
});

interface Props extends MemberOnlyScreenProps, ReturnType<typeof mapParams> {
  navigation: ScreenNavigation;
}

interface State {
  description: string;
  /** The post that is being shared. `undefined` until it has been loaded. */
  feed?: TimelinePost;
  isNotFound: boolean;
}

const POST_HEIGHT = 104;

/**
 * Returns the post that `post` shares, or `post` itself if it doesn't share another post. Returns `undefined` if the shared
 * post was deleted.
 */
function originalOf(post: TimelinePost): TimelinePost | undefined {
  const { data_journey: inner, topics } = post;
  if (!inner || !isTimelinePost(inner)) return post;
  return inner.deleted_at ? undefined : { ...inner, topics };
}

/** The form with which a member shares something in their own timeline, together with a comment. */
class ShareScreen extends Component<Props, State> {
  state: State = { description: this.props.firstDescription, isNotFound: false };

  /** The screen stays visible for a moment after the request was sent. A second tap must not send the request again. */
  _isShared = false;

  _getData = async (): Promise<ApiResult<TimelinePost | undefined>> => {
    const { item, userData } = this.props;
    const response = mapResult(await fetchPost(item.id, userData.id_user), (post) => post && originalOf(post));
    if (isAccepted(response)) this.setState({ feed: response.result });
    return response;
  };

  _onNotFound = () => this.setState({ isNotFound: true });

  _onTyping = (description: string) => this.setState({ description });

  _onShare = () => {
    if (this._isShared) return;
    this._isShared = true;
    const { item, userData } = this.props;
    const { description, feed } = this.state;
    void publish({ route: 'ShareScreen', params: { ...item, description } }, publishShare, {
      ...shareRequest(item, feed?.id_journey),
      id_user: userData.id_user,
      description,
    });
    returnToTimeline(this.props);
  };

  _renderShare() {
    const { feed, isNotFound } = this.state;
    const isReady = this.props.item.type === 'timeline' ? feed !== undefined : !isNotFound;
    return <HeaderAction text="Share" isEnabled={isReady} onPress={this._onShare} />;
  }

  _renderPost = (feed: TimelinePost) => (
    <SharedFeedCard feed={feed} parentTimeline={feed} idTimeline={this.props.item.id} navigateTo={this.props.navigateTo} />
  );

  _renderPreview() {
    const { item, navigateTo } = this.props;
    const { id, id_artist, id_episode, type, title } = item;
    if (type === 'timeline') {
      return (
        <SharedRecord showTopics height={POST_HEIGHT} load={this._getData}>
          {this._renderPost}
        </SharedRecord>
      );
    }
    if (type === 'explore') {
      return (
        <ExploreComponent showTopics id={id} id_episode={id_episode} onNotFound={this._onNotFound} navigateTo={navigateTo} />
      );
    }
    return (
      <ProfileComponent
        showTopics
        id={id}
        id_artist={id_artist}
        // Cards of artworks are taller than other cards, so they need a taller placeholder. Only artworks are shared with the
        // title "My Picture" (see `WorkListScreen`).
        loaderHeight={/picture/i.test(title) ? HP25 : undefined}
        onNotFound={this._onNotFound}
        navigateTo={navigateTo}
      />
    );
  }

  render() {
    const { item, userData, navigateBack } = this.props;
    const { description } = this.state;
    const question = {
      title: item.title,
      text: `Post yang akan kamu bagikan belum selesai. Batalkan untuk ${item.title.toLowerCase()}?`,
    };
    return (
      <ConfirmLeave when template={question} onLeave={navigateBack}>
        {(leave) => (
          <Container
            scrollable
            isAvoidingView
            scrollBackgroundColor={WHITE}
            title={item.title}
            right={this._renderShare()}
            onBack={leave}
          >
            <View style={styles.content}>
              <View style={styles.member}>
                <Avatar image={userData.profile_picture} size="small" />
                <Text numberOfLines={1} size="mini" weight={500} color={GUN_METAL} style={styles.name}>
                  {userData.full_name}
                </Text>
              </View>
              <AutoGrowTextInput
                autoFocus
                autoCorrect={false}
                spellCheck={false}
                defaultHeight={WP100 / 20}
                placeholder="Berikan komentar..."
                placeholderTextColor={GREY_PLACEHOLDER}
                value={description}
                onChangeText={this._onTyping}
                style={styles.comment}
              />
              {this._renderPreview()}
            </View>
          </Container>
        )}
      </ConfirmLeave>
    );
  }
}

export default memberOnlyScreen<Props, ReturnType<typeof mapParams>>(ShareScreen, mapParams);

const styles = StyleSheet.create({
  content: { padding: WP5, gap: WP4 },
  member: { flexDirection: 'row', alignItems: 'center', gap: WP3 },
  name: { flex: 1 },
  comment: { flexGrow: 0, flexShrink: 0, flexBasis: 'auto' },
});
