import { Component, startTransition } from 'react';
import { StyleSheet, View } from 'react-native';

import { onOwnChange } from '@/core/services/changes/ownChanges';
import { BLACK, SILVER_GREY, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP10, WP100, WP2, WP3, WP4 } from '@/core/util/sizes';
import { Header } from '@/ui/kit/headers/Header';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';
import { Pager } from '@/ui/widgets/pictures/Pager';
import { ArtworkDeletion } from '@/ui/widgets/portfolio/ArtworkDeletion';

import { isOwnArtwork, withoutDeleted } from './ownArtwork';
import { ThumbnailStrip } from './ThumbnailStrip';

const mapParams = (getParam: GetParam<'GalleryScreen'>) => ({
  images: getParam('images', []),
  index: getParam('index', 0),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;

interface State {
  /** The index of the current picture. Deleted pictures aren't counted. */
  index: number;
  deletedIds: readonly Id[];
}

/** Shows one picture at a time, with thumbnails of all pictures below. */
class GalleryScreen extends Component<Props, State> {
  state: State = { index: Math.min(this.props.index, Math.max(this.props.images.length - 1, 0)), deletedIds: [] };

  componentDidMount() {
    this.props.addCleanups(onOwnChange(({ kind, deletedId }) => kind === 'work' && deletedId && this._onDeleted(deletedId)));
  }

  _images = () => withoutDeleted(this.props.images, this.state.deletedIds);

  /**
   * Shows another picture. After a jump to a distant picture, React must render all pages near it. A normal update would
   * block the screen during this time. React can interrupt a transition, so the screen still reacts.
   */
  _onIndexChange = (index: number) => startTransition(() => this.setState({ index }));

  _onDeleted = (idJourney: Id) => {
    const images = this._images();
    const remaining = withoutDeleted(images, [idJourney]);
    if (!remaining.length) return this.props.navigateBack();
    const before = withoutDeleted(images.slice(0, this.state.index), [idJourney]).length;
    this.setState(({ deletedIds }) => ({
      deletedIds: [...deletedIds, idJourney],
      index: Math.min(before, remaining.length - 1),
    }));
  };

  _renderHeader = () => {
    const images = this._images();
    const { index } = this.state;
    return (
      <Header>
        <Icon centered name="close" size="huge" color={WHITE} onPress={this.props.navigateBack} style={styles.side} />
        <Text centered numberOfLines={2} color={WHITE} style={styles.title}>
          {images[index]?.title}
        </Text>
        <View style={styles.side}>
          {images.length > 1 && (
            <Text numberOfLines={1} size="mini" color={WHITE} style={styles.count}>{`${index + 1}/${images.length}`}</Text>
          )}
        </View>
      </Header>
    );
  };

  _renderContent = (page: number) => {
    const { description, owner, title, url } = this._images()[page] ?? {};
    return (
      <View>
        {owner && (
          <View style={styles.owner}>
            <Avatar image={owner.profile_picture} size="mini" />
            <View style={styles.names}>
              <Text numberOfLines={1} size="mini" color={WHITE}>
                {owner.full_name}
              </Text>
              <Text numberOfLines={1} size="xmini" color={SILVER_GREY}>
                {owner.job_title}
              </Text>
            </View>
          </View>
        )}
        <Image source={{ uri: url }} fit="contain" size={WP100} accessibilityLabel={title || 'Foto'} />
        {description ? (
          <Text centered size="mini" color={WHITE} style={styles.description}>
            {description}
          </Text>
        ) : null}
      </View>
    );
  };

  _renderPictures(openMenu: (idJourney: Id) => void) {
    const images = this._images();
    const _onLongPress = (page: number) => {
      const image = images[page];
      if (image?.id_journey && isOwnArtwork(image, this.props.userData)) openMenu(image.id_journey);
    };
    return (
      <>
        <Pager
          count={images.length}
          index={this.state.index}
          onIndexChange={this._onIndexChange}
          onLongPress={_onLongPress}
          renderPage={this._renderContent}
          accessibilityLabel={images[this.state.index]?.title || 'Foto'}
        />
        {this.props.images.length > 1 && (
          <ThumbnailStrip images={images} index={this.state.index} onPress={this._onIndexChange} />
        )}
      </>
    );
  }

  render() {
    return (
      <Container theme="light" colors={[BLACK, BLACK]} renderHeader={this._renderHeader}>
        <ArtworkDeletion>{(openMenu) => this._renderPictures(openMenu)}</ArtworkDeletion>
      </Container>
    );
  }
}

export default memberScreen<Props, Params>(GalleryScreen, mapParams);

const styles = StyleSheet.create({
  side: { width: WP10, alignItems: 'flex-start' },
  title: { flex: 1, marginHorizontal: WP2 },
  count: { width: '100%', textAlign: 'right' },
  owner: { flexDirection: 'row', alignItems: 'center', gap: WP3, paddingHorizontal: WP4, paddingBottom: WP4 },
  names: { flex: 1 },
  description: { padding: WP4 },
});
