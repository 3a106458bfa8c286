import { Component, createRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { GalleryImage } from '@/core/services/routes/portfolioRoutes';
import { afterInteractions } from '@/core/util/afterInteractions';
import { BLACK, SILVER_GREY, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP1, WP10, WP100, WP15, WP2, WP3, WP4 } from '@/core/util/sizes';
import { Avatar } from '@/ui/kit/Avatar';
import { Container } from '@/ui/kit/Container';
import { Header } from '@/ui/kit/Header';
import { Icon } from '@/ui/kit/Icon';
import { Image } from '@/ui/kit/Image';
import { List } from '@/ui/kit/List';
import { memberScreen } from '@/ui/kit/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/memberScreen';
import type { GetParam } from '@/ui/kit/screenProps';
import { Text } from '@/ui/kit/Text';
import { Touchable } from '@/ui/kit/Touchable';
import { Pager } from '@/ui/widgets/pictures/Pager';
import { ArtworkDeletion } from '@/ui/widgets/portfolio/ArtworkMenu';

import { isOwnArtwork, withoutDeleted } from './ownArtwork';

const mapParams = (getParam: GetParam<'GalleryScreen'>) => ({
  images: getParam('images', []),
  index: getParam('index', 0),
  refreshProfile: getParam('refreshProfile', undefined),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;

interface State {
  /** Among the pictures that are left. */
  index: number;
  deletedIds: readonly Id[];
}

const THUMBNAIL = WP15 + WP1;
const placeOf = (_images: unknown, index: number) => ({ length: THUMBNAIL, offset: WP4 + index * THUMBNAIL, index });

/** Pictures to turn over, with a strip of all of them below. */
class GalleryScreen extends Component<Props, State> {
  state: State = { index: Math.min(this.props.index, Math.max(this.props.images.length - 1, 0)), deletedIds: [] };
  _strip = createRef<List<GalleryImage>>();

  _images = () => withoutDeleted(this.props.images, this.state.deletedIds);

  componentDidMount() {
    afterInteractions(() => this._showThumbnail(this.state.index));
  }

  /** The same photo may stand there twice, under one address and id. */
  _keyOf = (image: GalleryImage) => String(this.props.images.findIndex((other) => other === image));

  _showThumbnail = (index: number) =>
    this._strip.current?.scrollToOffset({ offset: Math.max(0, index * THUMBNAIL - (WP100 - THUMBNAIL) / 2), animated: true });

  _onIndexChange = (index: number) => {
    this.setState({ index });
    this._showThumbnail(index);
  };

  _onDeleted = (idJourney: Id) => {
    const { navigateBack, refreshProfile } = this.props;
    refreshProfile?.();
    const images = this._images();
    const left = withoutDeleted(images, [idJourney]);
    if (!left.length) return navigateBack();
    const before = withoutDeleted(images.slice(0, this.state.index), [idJourney]).length;
    this.setState(({ deletedIds }) => ({ deletedIds: [...deletedIds, idJourney] }));
    this._onIndexChange(Math.min(before, left.length - 1));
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
          {images.length > 1 && <Text numberOfLines={1} size="mini" color={WHITE} style={styles.count}>{`${index + 1}/${images.length}`}</Text>}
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

  _renderThumbnail = ({ url }: GalleryImage, index: number) => (
    <Touchable
      isLarge
      selected={index === this.state.index}
      accessibilityLabel={`Foto ${index + 1}`}
      onPress={() => this._onIndexChange(index)}
      style={styles.thumbnail}
    >
      <Image source={{ uri: url }} size={WP15} />
      {index !== this.state.index && <View style={styles.veil} />}
    </Touchable>
  );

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
        />
        {this.props.images.length > 1 && (
          <View style={styles.strip}>
            <List
              ref={this._strip}
              horizontal
              rows={images}
              keyOf={this._keyOf}
              renderRow={this._renderThumbnail}
              extra={this.state.index}
              getItemLayout={placeOf}
              contentContainerStyle={styles.thumbnails}
            />
          </View>
        )}
      </>
    );
  }

  render() {
    const { userData, navigateTo } = this.props;
    return (
      <Container theme="light" colors={[BLACK, BLACK]} renderHeader={this._renderHeader}>
        <ArtworkDeletion userData={userData} navigateTo={navigateTo} onDeleted={this._onDeleted}>
          {(openMenu) => this._renderPictures(openMenu)}
        </ArtworkDeletion>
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
  strip: { paddingVertical: WP2 },
  thumbnails: { paddingHorizontal: WP4 },
  thumbnail: { width: WP15, height: WP15, marginRight: WP1 },
  veil: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: 'rgba(0, 0, 0, .65)' },
});
