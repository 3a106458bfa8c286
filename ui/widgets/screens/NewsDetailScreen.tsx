import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getAdsDetail } from '@/core/api/endpoints/listings';
import type { AdRecord } from '@/core/api/records/adRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { openLink } from '@/core/services/opening/openLink';
import { NAVY_DARK, RED_GOOGLE, SHIP_GREY, WHITE } from '@/core/util/colors';
import { toLongDate } from '@/core/util/dates';
import { readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import { WP1, WP100, WP2, WP4, WP5, WP6 } from '@/core/util/sizes';
import { HeaderIcon } from '@/ui/kit/headers/HeaderIcon';
import { Divider } from '@/ui/kit/layout/Divider';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';

import { NewsItem } from '../cards/NewsItem';
import { SectionHeading } from '../SectionHeading';
import { HtmlText } from '../texts/HtmlText';

import { ArticleFeedback } from './ArticleFeedback';

interface Params {
  idAds: Id;
}

type Props = MemberOnlyScreenProps & Params;

interface State {
  article: LoadedRecord<AdRecord>;
}

/** Shows an article. `AdsDetailScreen` also renders this component if its listing is an article. */
class NewsDetailScreen extends Component<Props, State> {
  _article = createRecordLoader<AdRecord>({
    onChange: (article) => this.setState({ article }),
    load: () => sendRequest(getAdsDetail, { id_user: this.props.userData.id_user, id_ads: this.props.idAds }),
  });

  state: State = { article: this._article.loaded };

  componentDidMount() {
    void this._article.load();
  }

  _share = () => this.props.navigateTo('ShareScreen', { id: this.props.idAds, type: 'explore', title: 'Bagikan Artikel' });

  _onLinkPress = (url: string) => openLink(url, { navigateTo: this.props.navigateTo });

  _renderArticle = (ads: AdRecord) => {
    const { navigateTo, setLoading, userData } = this.props;
    const { caption_image: caption } = ads.additional_data;
    return (
      <View style={styles.page}>
        <View style={styles.top}>
          <Text size="xmini" weight={500} color={RED_GOOGLE}>
            NEWS
          </Text>
          <Text role="heading" size="large" weight={600} color={NAVY_DARK}>
            {ads.title}
          </Text>
          <Text size="xmini" color={SHIP_GREY}>
            {[toLongDate(ads.created_at), ads.mins_read].filter(Boolean).join('   ·   ')}
          </Text>
        </View>
        <Image source={{ uri: ads.image }} size={WP100} aspectRatio={4 / 3} />
        {caption ? (
          <Text size="xmini" color={SHIP_GREY} style={styles.caption}>
            {caption}
          </Text>
        ) : null}
        <View style={styles.text}>
          <HtmlText html={ads.description} size="mini" color={SHIP_GREY} lineHeight={WP5 + 1} onLinkPress={this._onLinkPress} />
          <ArticleFeedback ads={ads} idUser={userData.id_user} setLoading={setLoading} />
          <Divider />
        </View>
        <SectionHeading title="Baca Lainnya" />
        <View style={styles.tiles}>
          {ads.other_news.map((other) => (
            <NewsItem key={other.id_ads} ads={other} navigateTo={navigateTo} />
          ))}
        </View>
      </View>
    );
  };

  render() {
    const { navigateBack, isLoading } = this.props;
    const { article } = this.state;
    return (
      <Container
        // On the route `AdsDetailScreen`, a tab bar covers the end of this page. So leave space for the bar.
        hasBottomNavbar
        scrollable={!!article.record}
        scrollBackgroundColor={WHITE}
        title="Velumo News"
        onBack={navigateBack}
        right={
          <HeaderIcon name="share-variant" type="MaterialCommunityIcons" accessibilityLabel="Bagikan" onPress={this._share} />
        }
        isLoading={isLoading}
      >
        <LoadedView {...article} refusalMeansNotFound onBack={navigateBack} onRetry={this._article.load}>
          {this._renderArticle}
        </LoadedView>
      </Container>
    );
  }
}

const mapParams = (getParam: GetParam<'NewsDetailScreen'>) => ({ idAds: readId(getParam('id_ads', '')) });

export default memberOnlyScreen<Props, Params>(NewsDetailScreen, mapParams);

const styles = StyleSheet.create({
  page: { paddingBottom: WP6 },
  top: { gap: WP2, paddingHorizontal: WP4, paddingTop: WP4, paddingBottom: WP4 },
  caption: { paddingHorizontal: WP4, paddingTop: WP2 },
  text: { gap: WP6, paddingHorizontal: WP4, paddingTop: WP4, paddingBottom: WP6 + WP1 },
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: WP5,
    paddingHorizontal: WP4,
    paddingTop: WP4,
  },
});
