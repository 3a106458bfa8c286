import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getProfileFollowers } from '@/core/api/endpoints/profile';
import { getFeedsByTopic } from '@/core/api/endpoints/timeline';
import { isAccepted } from '@/core/api/envelope';
import { readAdRecord } from '@/core/api/records/adRecord';
import type { FollowEntry } from '@/core/api/records/followEntry';
import type { TimelinePost } from '@/core/api/records/timelinePost';
import { sendRequest } from '@/core/api/sendRequest';
import { AppConfig } from '@/core/platform/appConfig';
import { sendFollow } from '@/core/services/changes/viewerChanges';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { WHITE } from '@/core/util/colors';
import { WP4 } from '@/core/util/sizes';
import { Container, FollowItem, ProfileCard, Text } from '@/ui';
import { List } from '@/ui/kit/lists/List';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { ExploreEventItem } from '@/ui/unused/ExploreEventItem';
import { DateBadge } from '@/ui/widgets/cards/DateBadge';
import { PostCard } from '@/ui/widgets/post/PostCard';
import { PostPlaceholder } from '@/ui/widgets/post/PostPlaceholder';
import { ShareCardMedia } from '@/ui/widgets/share/ShareCardMedia';
import { ShareCardRow } from '@/ui/widgets/share/ShareCardRow';
import { UnavailableContent } from '@/ui/widgets/share/UnavailableContent';
import { LinkPreview } from '@/ui/widgets/texts/LinkPreview';

import type { KitPage } from '../kitPage';
import { Samples } from '../Samples';

interface Props extends MemberScreenProps {
  title: string;
  limit: number;
  isFromDetail?: boolean;
}

const keyExtractor = ({ id_timeline: id }: TimelinePost) => id;

class Posts extends Component<Props, { page: PagedRows<TimelinePost> }> {
  _list = createListLoader<TimelinePost>({
    limit: this.props.limit,
    keyExtractor,
    onChange: (page) => this.setState({ page }),
    load: async (paging) => {
      const { id_user } = this.props.userData;
      const response = await sendRequest(getFeedsByTopic, { ...paging, id_user, id_topic: '10', role: 'community' });
      return isAccepted(response) ? response.result : undefined;
    },
  });
  state = { page: this._list.page };

  componentDidMount() {
    void this._list.reload();
  }

  _renderPost = (post: TimelinePost) => (
    <PostCard
      feed={post}
      userData={this.props.userData}
      navigateTo={this.props.navigateTo}
      isFromDetail={this.props.isFromDetail}
    />
  );

  render() {
    return (
      <Container title={this.props.title} onBack={this.props.navigateBack}>
        <List
          {...this.state.page}
          testID="posts"
          style={styles.list}
          keyExtractor={keyExtractor}
          renderRow={this._renderPost}
          onRefresh={this._list.reload}
          onEndReached={this._list.loadMore}
          placeholder={<PostPlaceholder />}
        />
      </Container>
    );
  }
}

const PostsScreen = memberScreen<Props>(Posts);

class People extends Component<object, { people: readonly FollowEntry[] }> {
  state = { people: [] };

  async componentDidMount() {
    const response = await sendRequest(getProfileFollowers, { id_user: '813', start: 0, limit: 8 });
    if (isAccepted(response)) this.setState({ people: response.result });
  }

  render() {
    return this.state.people.map((person: FollowEntry, index) => (
      <FollowItem
        key={person.followed_by}
        type="followers"
        user={person}
        onPressItem={() => undefined}
        onFollow={index === 3 ? undefined : sendFollow}
        isMessage={index > 5}
        label={index === 1 && <Text size="xmini">{'  ∙  Admin'}</Text>}
      />
    ));
  }
}

const LONG = 'Sebuah judul yang sangat panjang, sampai-sampai tidak muat dalam dua baris dan harus dipotong di ujungnya';

const EVENT = readAdRecord({
  title: LONG,
  image: `${AppConfig.webUrl}/media/posters/pekan-jazz-kota-dingin.jpg`,
  updated_at: new Date().toISOString(),
  additional_data: JSON.stringify({ date: { start: '2027-01-03 19:00:00' }, location: { name: 'Taman Krida, Malang' } }),
});

const Shared = () => (
  <View>
    <Samples title="ShareCardRow">
      <ShareCardRow label="Join Event" title="Malam musik" subtitle="Bandung" />
      <ShareCardRow showImage={false} label="Join Collaboration" title={LONG} subtitle={LONG} />
      <ShareCardRow loading imageRound label="Visit Speaker" />
    </Samples>
    <Samples title="ShareCardMedia">
      <ShareCardMedia isVideo isLink title={LONG} subtitle="youtube.com" image="https://www.youtube.com/watch?v=Vlm0Live_01" />
    </Samples>
    <Samples title="ExploreEventItem">
      <ExploreEventItem ads={EVENT} />
    </Samples>
    <Samples title="LinkPreview">
      <LinkPreview text="Baca majalahnada.example.com/studio-ramah-kantong" />
    </Samples>
    <Samples title="UnavailableContent">
      <UnavailableContent />
    </Samples>
    <Samples inline title="DateBadge">
      <DateBadge date="2027-05-03 19:30:00" />
      <DateBadge date="2027-10-21 19:30:00" size="large" />
    </Samples>
    <Samples title="ProfileCard">
      <ProfileCard isMine header="Tentang" />
      <ProfileCard isMine header="Tentang" content={<Text size="mini">Gitaris dari Malang</Text>} />
    </Samples>
  </View>
);

const posts = (title: string, props: Pick<Props, 'limit' | 'isFromDetail'>): KitPage => ({
  title,
  bare: true,
  render: ({ navigation }) => <PostsScreen {...props} title={title} navigation={navigation} />,
});

export const postPages: readonly KitPage[] = [
  posts('Posts', { limit: 500 }),
  posts('Posts in detail', { limit: 10, isFromDetail: true }),
  { title: 'Shared content', render: () => <Shared /> },
  { title: 'People', render: () => <People /> },
];

const styles = StyleSheet.create({ list: { flex: 1, backgroundColor: WHITE, paddingBottom: WP4 } });
