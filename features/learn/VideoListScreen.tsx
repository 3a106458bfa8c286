import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getAds } from '@/core/api/endpoints/listings';
import { isAccepted } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { WHITE } from '@/core/util/colors';
import { WP10, WP2, WP20, WP4, WP40, WP50 } from '@/core/util/sizes';
import { List } from '@/ui/kit/lists/List';
import { FloatingHeaderScreen } from '@/ui/kit/screen/FloatingHeaderScreen';
import { HeaderImage } from '@/ui/kit/screen/HeaderImage';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';
import { Text } from '@/ui/kit/texts/Text';
import { PictureRowPlaceholder } from '@/ui/widgets/cards/PictureRowPlaceholder';

import { LearningVideoItem } from './LearningVideoItem';

interface State {
  videos: PagedRows<AdRecord>;
}

/** Lists the newest learning videos. */
class VideoListScreen extends Component<MemberScreenProps, State> {
  _videos = createListLoader<AdRecord>({
    limit: 50,
    keyExtractor: ({ id_ads }) => id_ads,
    onChange: (videos) => this.setState({ videos }),
    load: async (page) => {
      const response = await sendRequest(getAds, { status: 'active', category: 'video', ...page });
      return isAccepted(response) ? response.result : undefined;
    },
  });

  state: State = { videos: this._videos.page };

  componentDidMount() {
    void this._videos.reload();
  }

  _renderVideo = (ads: AdRecord) => (
    <LearningVideoItem ads={ads} onPress={() => this.props.navigateTo('PremiumVideoTeaser', { id_ads: ads.id_ads })} />
  );

  render() {
    return (
      <FloatingHeaderScreen variant="following" title="Velumo Edu" onBack={this.props.navigateBack}>
        {(scrolling) => (
          <List
            {...this.state.videos}
            {...scrolling}
            keyExtractor={({ id_ads }) => id_ads}
            renderRow={this._renderVideo}
            onRefresh={this._videos.reload}
            placeholder={PLACEHOLDER}
            header={HEAD}
            empty={EMPTY}
            contentContainerStyle={styles.content}
          />
        )}
      </FloatingHeaderScreen>
    );
  }
}

export default memberScreen(VideoListScreen);

const styles = StyleSheet.create({
  head: { marginBottom: WP4 },
  // The lines of text are placed where the picture has no details, so that they are easy to read.
  lines: { position: 'absolute', bottom: WP4, left: WP4 },
  content: { paddingBottom: WP10 },
});

const HEAD = (
  <View style={styles.head}>
    <HeaderImage source={require('@/assets/images/bgVelumoLearn.png')} aspectRatio={16 / 11} />
    <View style={styles.lines}>
      <Text size="large" weight={400} color={WHITE}>
        Upgrade your skill
      </Text>
      <Text size="large" weight={400} color={WHITE}>
        with Velumo Edu!
      </Text>
    </View>
  </View>
);

const EMPTY = (
  <EmptyV3
    backgroundColor={WHITE}
    image={require('@/assets/images/noPosts.png')}
    imageWidth={WP50}
    aspectRatio={35 / 38}
    message={'Hey, it’s empty here,\nCome back soon.'}
  />
);

const PLACEHOLDER = <PictureRowPlaceholder width={WP40} height={WP20} padding={WP2} />;
