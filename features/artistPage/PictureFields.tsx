import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ArtistPageDraft } from '@/core/services/routes/listingRoutes';
import { WP30, WP4 } from '@/core/util/sizes';
import { PhotoInput } from '@/ui/widgets/photo/PhotoInput';

interface Props extends Pick<ArtistPageDraft, 'artist_picture' | 'banner_picture'> {
  onArtist: (base64: string) => void;
  onBanner: (base64: string) => void;
}

/** The pictures are texts of some megabytes, which would hold up every letter typed beside them: only a new one is drawn. */
export class PictureFields extends Component<Props> {
  shouldComponentUpdate({ artist_picture: artist, banner_picture: banner }: Props) {
    return artist !== this.props.artist_picture || banner !== this.props.banner_picture;
  }

  render() {
    const { artist_picture: artist, banner_picture: banner, onArtist, onBanner } = this.props;
    return (
      <View style={styles.row}>
        <View style={styles.artist}>
          <PhotoInput required label="Artist Picture" image={artist} onChange={onArtist} />
        </View>
        <View style={styles.banner}>
          <PhotoInput required label="Page Banner" image={banner} aspectRatio={[2, 1]} imageAspectRatio={2} onChange={onBanner} />
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: WP4, marginBottom: WP4 },
  artist: { width: WP30 },
  banner: { flex: 1 },
});
