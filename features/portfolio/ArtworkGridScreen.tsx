import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { onOwnChange } from '@/core/services/changes/ownChanges';
import type { GalleryImage } from '@/core/services/routes/portfolio';
import { PALE_GREY } from '@/core/util/colors';
import { inRows } from '@/core/util/inRows';
import type { Id } from '@/core/util/read';
import { WP100, WP2, WP30 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { List } from '@/ui/kit/lists/List';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { ArtworkDeletion } from '@/ui/widgets/portfolio/ArtworkDeletion';

import { isOwnArtwork } from './ownArtwork';

const mapParams = (getParam: GetParam<'ArtworkGridScreen'>) => ({
  firstImages: getParam('images', []),
  getArtwork: getParam('getArtwork', undefined),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;

interface Tile {
  image: GalleryImage;
  index: number;
}

interface State {
  images: readonly GalleryImage[];
}

const COLUMNS = 3;
const GAP = (WP100 - COLUMNS * WP30) / (COLUMNS + 1);

/** Shows all artworks of a member in a grid. */
class ArtworkGridScreen extends Component<Props, State> {
  state: State = { images: this.props.firstImages };

  componentDidMount() {
    void this._getArtwork();
    this.props.onRefocus(this._getArtwork);
    this.props.addCleanups(onOwnChange(this._getArtwork));
  }

  _getArtwork = async () => {
    const artworks = await this.props.getArtwork?.();
    if (artworks) this.setState({ images: artworks.map((artwork) => ({ ...artwork, url: artwork.attachment_file })) });
  };

  _open = (index: number) => this.props.navigateTo('GalleryScreen', { images: this.state.images, index });

  _renderGrid(openMenu: (idJourney: Id) => void) {
    const { userData } = this.props;
    const tiles = this.state.images.map((image, index) => ({ image, index }));
    const renderTile = ({ image, index }: Tile) => (
      <Touchable
        key={index}
        isLarge
        opacity={0.8}
        accessibilityLabel={image.title || `Foto ${index + 1}`}
        onPress={() => this._open(index)}
        onLongPress={isOwnArtwork(image, userData) ? () => openMenu(image.id_journey ?? '') : undefined}
        style={styles.tile}
      >
        <Image source={{ uri: image.url }} size={WP30} />
      </Touchable>
    );
    return (
      <List
        rows={inRows(tiles, COLUMNS)}
        keyExtractor={([first]) => String(first?.index)}
        renderRow={(row) => <View style={styles.row}>{row.map(renderTile)}</View>}
        contentContainerStyle={styles.grid}
      />
    );
  }

  render() {
    return (
      <Container title="Artwork & Gallery" onBack={this.props.navigateBack}>
        <ArtworkDeletion>{(openMenu) => this._renderGrid(openMenu)}</ArtworkDeletion>
      </Container>
    );
  }
}

export default memberScreen<Props, Params>(ArtworkGridScreen, mapParams);

const styles = StyleSheet.create({
  grid: { paddingTop: GAP },
  row: { flexDirection: 'row', gap: GAP, paddingHorizontal: GAP, paddingBottom: GAP },
  tile: { width: WP30, height: WP30, borderRadius: WP2, backgroundColor: PALE_GREY, overflow: 'hidden' },
});
