import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Journey } from '@/core/api/records/journey';
import type { ProfileDetail } from '@/core/api/records/profileDetail';
import type { GalleryImage } from '@/core/services/routes/portfolio';
import { BLACK50, PALE_GREY, WHITE } from '@/core/util/colors';
import { firstName } from '@/core/util/firstName';
import type { Id } from '@/core/util/read';
import { WP100, WP2, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { Text } from '@/ui/kit/texts/Text';
import { ArtworkDeletion } from '@/ui/widgets/portfolio/ArtworkDeletion';

import { fetchWorks } from '../profilePage';
import { ProfileSection } from '../ProfileSection';
import { SectionButton } from '../SectionButton';

import type { SectionProps } from './ProfileSongSection';

interface Props extends SectionProps {
  /** The profile of the owner of the pictures. The gallery shows the owner's name. */
  profile: ProfileDetail;
  userData: MemberOnlyScreenProps['userData'];
}

const SHOWN_TILES = 4;
const TILE = (WP100 - 2 * WP4 - WP2) / 2;

const toImage =
  (owner: ProfileDetail) =>
  ({ attachment_file: url, title, description, id_journey }: Journey): GalleryImage => ({
    url,
    title,
    description,
    id_journey,
    owner,
  });

export class ProfileArtworkSection extends PureComponent<Props> {
  _add = () => this.props.navigateTo('ProfileAddArtScreen');

  /** Loads the artworks for the screen that shows all of them. If this fails, that screen shows the same artworks as before. */
  _getArtwork = async () => {
    const { items, profile, userData } = this.props;
    return (await fetchWorks('visual_art', { idOwner: profile.id_user, idViewer: userData.id_user })) ?? items;
  };

  _open = (index: number) => {
    const { items, navigateTo, profile } = this.props;
    const images = items.map(toImage(profile));
    if (index === SHOWN_TILES - 1) navigateTo('ArtworkGridScreen', { images, getArtwork: this._getArtwork });
    else navigateTo('GalleryScreen', { images, index });
  };

  _renderTile({ attachment_file: url, title }: Journey, index: number, openMenu: (() => void) | undefined) {
    const more = index === SHOWN_TILES - 1 ? this.props.items.length - SHOWN_TILES : 0;
    return (
      <Touchable
        // Use the index as the key, because all pictures of an artwork have the same id.
        key={index}
        isLarge
        opacity={0.8}
        accessibilityLabel={more > 0 ? `+ ${more} Lainnya` : title || `Foto ${index + 1}`}
        onPress={() => this._open(index)}
        onLongPress={openMenu}
        style={styles.tile}
      >
        <Image source={{ uri: url }} size={TILE} />
        {more > 0 && (
          <View style={styles.more}>
            <Text centered weight={500} color={WHITE}>{`+ ${more} Lainnya`}</Text>
          </View>
        )}
      </Touchable>
    );
  }

  render() {
    const { isMine, items, name } = this.props;
    const tiles = (openMenu?: (idJourney: Id) => void) => (
      <View style={styles.tiles}>
        {items
          .slice(0, SHOWN_TILES)
          .map((artwork, index) => this._renderTile(artwork, index, openMenu && (() => openMenu(artwork.id_journey))))}
      </View>
    );
    return (
      <ProfileSection
        title="Artwork & Gallery"
        items={items}
        addText="Tambahkan Foto +"
        onAdd={isMine ? this._add : undefined}
        icon="image-multiple"
        emptyTitle={isMine ? 'Upload foto & artwork' : 'Belum ada foto'}
        emptyText={isMine ? 'Bagikan foto atau artwork lagumu' : `${firstName(name)} belum membagikan foto`}
        emptyActions={isMine && <SectionButton text="Upload Foto" onPress={this._add} />}
      >
        {isMine ? <ArtworkDeletion>{tiles}</ArtworkDeletion> : tiles()}
      </ProfileSection>
    );
  }
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: WP2, paddingHorizontal: WP4 },
  tile: { width: TILE, height: TILE, borderRadius: 6, backgroundColor: PALE_GREY, overflow: 'hidden' },
  more: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    justifyContent: 'center',
    backgroundColor: BLACK50,
  },
});
