import { Component } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { getProfileDetailArt } from '@/core/api/endpoints/portfolio';
import { mapResult } from '@/core/api/envelope';
import type { Journey } from '@/core/api/records/journey';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { readId } from '@/core/util/read';
import { WP100, WP2, WP3, WP4 } from '@/core/util/sizes';
import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';
import { Carousel } from '@/ui/kit/lists/Carousel';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps, GetParam } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';

const mapParams = (getParam: GetParam<'ProfileShowArtScreen'>) => ({ idJourney: readId(getParam('idJourney', '')) });

type Props = EnhancedScreenProps & ReturnType<typeof mapParams>;

/** Shows an artwork with all its pictures. */
class ProfileShowArtScreen extends Component<Props, { artwork: LoadedRecord<Journey> }> {
  _artwork = createRecordLoader<Journey>({
    onChange: (artwork) => this.setState({ artwork }),
    load: async () => {
      const response = await sendRequest(getProfileDetailArt, { id_journey: this.props.idJourney });
      return mapResult(response, (artwork) => (artwork.attachment?.length ? artwork : undefined));
    },
  });

  state = { artwork: this._artwork.loaded };

  componentDidMount() {
    void this._artwork.load();
  }

  _renderArtwork = ({ attachment = [], title, description }: Journey): ReactElement => (
    <>
      <Carousel
        items={attachment}
        keyExtractor={(_picture, index) => String(index)}
        itemWidth={WP100}
        dots={attachment.length > 1 ? 'red' : undefined}
        dotsStyle={styles.dots}
        renderItem={({ attachment_file: uri }, index) => (
          <Image source={{ uri }} size={WP100} accessibilityLabel={`${title} ${index + 1}`} />
        )}
      />
      <View style={styles.texts}>
        <Text weight={500} color={GUN_METAL}>
          {title}
        </Text>
        <Text size="mini" color={SHIP_GREY}>
          {description}
        </Text>
      </View>
    </>
  );

  render() {
    return (
      <Container
        scrollable
        hasBottomNavbar
        renderHeader={() => (
          <HeaderNormal
            centered
            shadow
            text="Picture"
            iconLeft="close"
            iconLeftType="MaterialCommunityIcons"
            iconLeftOnPress={this.props.navigateBack}
          />
        )}
      >
        <LoadedView {...this.state.artwork} refusalMeansNotFound onBack={this.props.navigateBack} onRetry={this._artwork.load}>
          {this._renderArtwork}
        </LoadedView>
      </Container>
    );
  }
}

export default _enhancedNavigation(ProfileShowArtScreen, mapParams);

const styles = StyleSheet.create({
  dots: { paddingTop: WP3 },
  texts: { gap: WP2, padding: WP4 },
});
