import { PureComponent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { Journey } from '@/core/api/records/journey';
import { GUN_METAL, PALE_BLUE_TWO, REDDISH, REDDISH_LIGHT, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP05, WP1, WP105, WP2, WP25, WP3, WP4, WP6 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { MenuOptions } from '@/ui/kit/menus/MenuOptions';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';
import { LazyImages } from '@/ui/widgets/pictures/LazyImages';

interface Props {
  experience: Journey;
  /** True for the newest experience. The dot beside it has another colour. */
  isFirst: boolean;
  isMine: boolean;
  onPhoto: (experience: Journey, index: number) => void;
  onShare: (experience: Journey) => void;
  onEdit: (experience: Journey) => void;
  onDelete: (experience: Journey) => void;
}

const joinTexts = (separator: string, ...texts: readonly (string | undefined)[]) =>
  texts
    .filter(Boolean)
    .map((text) => upperFirst(text ?? ''))
    .join(separator);

/** One of the member's performances, as a row of a list. A vertical line connects the rows. */
export class ExperienceRow extends PureComponent<Props> {
  _renderTrigger = (open: () => void) => (
    <Icon
      centered
      type="Entypo"
      name="dots-three-horizontal"
      size="mini"
      color={WHITE}
      background="dark-circle"
      accessibilityLabel={`Opsi ${this.props.experience.title}`}
      style={styles.options}
      onPress={open}
    />
  );

  _renderOptions() {
    const { experience, onShare, onEdit, onDelete } = this.props;
    return (
      <MenuOptions
        triggerComponent={this._renderTrigger}
        options={[
          { title: 'Share', iconName: 'share-variant', onPress: () => onShare(experience) },
          { title: 'Edit', iconName: 'pencil', onPress: () => onEdit(experience) },
          { title: 'Hapus', iconName: 'delete', opensDialog: true, onPress: () => onDelete(experience) },
        ]}
      />
    );
  }

  _renderPhotos(media: readonly string[]) {
    const { experience, onPhoto } = this.props;
    return (
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip} contentContainerStyle={styles.photos}>
        {media.map((url, index) => (
          <Touchable
            key={index}
            isLarge
            opacity={0.8}
            accessibilityLabel={`Foto ${index + 1}`}
            onPress={() => onPhoto(experience, index)}
          >
            <Image source={{ uri: url }} size={WP25} imageStyle={styles.photo} />
          </Touchable>
        ))}
      </ScrollView>
    );
  }

  render() {
    const { experience, isFirst, isMine } = this.props;
    const { additional_data: data, event_date_id, title } = experience;
    return (
      <LazyImages style={styles.row}>
        <View style={styles.line} />
        <View style={[styles.dot, isFirst && styles.activeDot]} />
        <View style={styles.content}>
          <View style={styles.head}>
            <Text numberOfLines={2} size="mini" weight={500} color={GUN_METAL} style={styles.title}>
              {upperFirst(title)}
            </Text>
            {isMine && this._renderOptions()}
          </View>
          <Text size="xmini" color={SHIP_GREY}>
            {joinTexts(', ', data.role, data.company)}
          </Text>
          <Text size="xmini" color={SHIP_GREY}>
            {joinTexts('   ·   ', event_date_id, data.event_location)}
          </Text>
          {!!data.media?.length && this._renderPhotos(data.media)}
        </View>
      </LazyImages>
    );
  }
}

const DOT = WP3;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: WP4 },
  line: { position: 'absolute', left: WP4 + DOT / 2, top: WP1, bottom: -WP1, width: 1, backgroundColor: PALE_BLUE_TWO },
  dot: { width: DOT, height: DOT, borderRadius: DOT, marginTop: WP1, backgroundColor: PALE_BLUE_TWO },
  activeDot: { backgroundColor: REDDISH, borderWidth: DOT / 4, borderColor: REDDISH_LIGHT },
  content: { flex: 1, gap: WP1, paddingLeft: WP4, paddingBottom: WP6 },
  head: { flexDirection: 'row', gap: WP3 },
  title: { flex: 1 },
  // The menu icon is taller than the title. Without the negative margins, it would push the next line away from the title.
  // The margin at the top is closer to 0, so that the icon doesn't cover anything above it that can be tapped.
  options: { marginTop: -WP05, marginBottom: -WP105 },
  // Extends to the right edge of the window. The last visible photo is cut off there, which shows that there are more
  // photos.
  strip: { marginRight: -WP4 },
  photos: { gap: WP2, paddingTop: WP2, paddingRight: WP4 },
  photo: { borderRadius: 6 },
});
