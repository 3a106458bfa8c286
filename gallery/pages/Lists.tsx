import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { PALE_BLUE, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP2, WP3, WP4, WP50, WP80 } from '@/core/util/sizes';
import { Avatar, Image, Text } from '@/ui';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { List } from '@/ui/kit/lists/List';

import { framedPage } from '../framedPage';
import type { KitPage } from '../kitPage';

const PICTURE = require('@/assets/images/illNotConnected.png');

interface Post {
  id: string;
  text: string;
  likes: number;
}

const TEXTS = [
  'Latihan perdana bersama band baru, doakan lancar!',
  'Ada yang punya rekomendasi studio rekaman di Bandung? Butuh yang bisa dipakai malam hari dan tidak terlalu jauh.',
  'Lagu baru sudah rilis.',
];
const POSTS: readonly Post[] = Array.from({ length: 1000 }, (_, index) => ({
  id: String(index + 1),
  text: TEXTS[index % TEXTS.length] ?? '',
  likes: index % 17,
}));

/** How often each row was rendered. Shows that a change to one row doesn't re-render the others. */
const renderCounts = new Map<string, number>();

interface CardProps {
  post: Post;
  onLike: (id: string) => void;
}

function PostCard({ post, onLike }: CardProps) {
  renderCounts.set(post.id, (renderCounts.get(post.id) ?? 0) + 1);
  return (
    <View style={styles.card} testID={`post-${post.id}`}>
      <View style={styles.head}>
        <Avatar image="" verifiedStatus={Number(post.id) % 3 ? 'not verified' : 'verified'} />
        <View style={styles.names}>
          <Text size="mini" weight={500} numberOfLines={1}>
            Anggota nomor {post.id}
          </Text>
          <Text size="tiny" color={SHIP_GREY}>
            Gitaris di Jakarta
          </Text>
        </View>
      </View>
      <Text size="mini">{post.text}</Text>
      {Number(post.id) % 2 === 0 && <Image source={PICTURE} size={WP80} aspectRatio={2} />}
      <View style={styles.head}>
        <ButtonV2 text={`Suka ${post.likes}`} icon="heart-outline" onPress={() => onLike(post.id)} />
        <Text size="tiny" color={SHIP_GREY}>
          {renderCounts.get(post.id)}×
        </Text>
      </View>
    </View>
  );
}

interface Props {
  limit: number;
  /**
   * Returns the outcome of a request. `request` is the number of the request, starting at 1. "none" simulates a failed
   * request, and "never" simulates a request that is still loading.
   */
  outcomeOf?: (request: number) => 'rows' | 'none' | 'empty' | 'never';
}

class Posts extends Component<Props, { page: PagedRows<Post> }> {
  _requests = 0;
  _list = createListLoader<Post>({
    limit: this.props.limit,
    keyExtractor: ({ id }) => id,
    onChange: (page) => this.setState({ page }),
    load: async ({ start, limit }) => {
      this._requests += 1;
      const outcome = this.props.outcomeOf?.(this._requests) ?? 'rows';
      await new Promise((done) => outcome !== 'never' && setTimeout(done, this.props.outcomeOf ? 400 : 0));
      if (outcome === 'none') return undefined;
      return outcome === 'empty' ? [] : POSTS.slice(start, start + limit);
    },
  });
  state = { page: this._list.page };

  componentDidMount() {
    void this._list.reload();
  }

  _onLike = (id: string) => this._list.update(id, (post) => ({ ...post, likes: post.likes + 1 }));

  _renderPost = (post: Post) => <PostCard post={post} onLike={this._onLike} />;

  render() {
    return (
      <List
        {...this.state.page}
        testID="posts"
        style={styles.list}
        keyExtractor={({ id }) => id}
        renderRow={this._renderPost}
        onRefresh={this._list.reload}
        onEndReached={this._list.loadMore}
      />
    );
  }
}

const page = (title: string, props: Props): KitPage => framedPage(title, () => <Posts {...props} />, false);

export const listPages: readonly KitPage[] = [
  page('1000 rows', { limit: 1000 }),
  page('List by pages', { limit: 10, outcomeOf: (request) => (request === 3 ? 'none' : 'rows') }),
  page('List loading', { limit: 10, outcomeOf: () => 'never' }),
  page('List empty', { limit: 10, outcomeOf: () => 'empty' }),
  page('List failed', { limit: 10, outcomeOf: (request) => (request === 1 ? 'none' : 'rows') }),
];

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: WHITE },
  card: { padding: WP4, gap: WP3, borderBottomWidth: 1, borderBottomColor: PALE_BLUE },
  head: { flexDirection: 'row', alignItems: 'center', gap: WP2 },
  names: { flex: 1, minWidth: WP50 },
});
