import { Component, createRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { GalleryImage } from '@/core/services/routes/portfolioRoutes';
import { BLACK, SILVER_GREY, WHITE } from '@/core/util/colors';
import { WP1, WP10, WP100, WP15, WP2, WP3, WP4 } from '@/core/util/sizes';
import { Avatar } from '@/ui/kit/Avatar';
import { Container } from '@/ui/kit/Container';
import { _enhancedNavigation } from '@/ui/kit/enhancedNavigation';
import { Header } from '@/ui/kit/Header';
import { Icon } from '@/ui/kit/Icon';
import { Image } from '@/ui/kit/Image';
import type { EnhancedScreenProps, GetParam } from '@/ui/kit/screenProps';
import { Text } from '@/ui/kit/Text';
import { Touchable } from '@/ui/kit/Touchable';
import { Pager } from '@/ui/widgets/pictures/Pager';

interface Props extends EnhancedScreenProps {
  images: readonly GalleryImage[];
  index: number;
}

interface State {
  index: number;
}

const THUMBNAIL = WP15 + WP1;

/** Pictures to turn over, with a strip of all of them below. */
class GalleryScreen extends Component<Props, State> {
  state: State = { index: Math.min(this.props.index, Math.max(this.props.images.length - 1, 0)) };
  _strip = createRef<ScrollView>();

  _onIndexChange = (index: number) => {
    this.setState({ index });
    this._strip.current?.scrollTo({ x: index * THUMBNAIL - (WP100 - THUMBNAIL) / 2, animated: true });
  };

  _renderHeader = () => {
    const { images, navigateBack } = this.props;
    const { index } = this.state;
    return (
      <Header>
        <Icon centered name="close" size="huge" color={WHITE} onPress={navigateBack} style={styles.side} />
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
    const { description, owner, title, url } = this.props.images[page] ?? {};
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
      key={index}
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

  render() {
    const { images } = this.props;
    return (
      <Container theme="light" colors={[BLACK, BLACK]} renderHeader={this._renderHeader}>
        <Pager
          count={images.length}
          index={this.state.index}
          onIndexChange={this._onIndexChange}
          renderPage={this._renderContent}
        />
        {images.length > 1 && (
          <View style={styles.strip}>
            <ScrollView
              ref={this._strip}
              horizontal
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={styles.thumbnails}
            >
              {images.map(this._renderThumbnail)}
            </ScrollView>
          </View>
        )}
      </Container>
    );
  }
}

const mapParams = (getParam: GetParam<'GalleryScreen'>) => ({
  images: getParam('images', []),
  index: getParam('index', 0),
});

export default _enhancedNavigation(GalleryScreen, mapParams);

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
