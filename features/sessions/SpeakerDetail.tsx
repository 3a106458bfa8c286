import { Component } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { getAdsDetail } from '@/core/api/endpoints/listings';
import type { SpeakerWork } from '@/core/api/records/adAdditionalData';
import type { AdRecord } from '@/core/api/records/adRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { youtubeThumbnail } from '@/core/api/youtubeThumbnail';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import { GUN_METAL, SHIP_GREY, WHITE } from '@/core/util/colors';
import { toNormalDate } from '@/core/util/dates';
import { readId } from '@/core/util/read';
import { WP1, WP100, WP3, WP4, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { HorizontalLine } from '@/ui/kit/layout/HorizontalLine';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';
import { SessionCard } from '@/ui/widgets/cards/SessionCard';
import { VideoItem } from '@/ui/widgets/portfolio/VideoItem';
import { HtmlText } from '@/ui/widgets/texts/HtmlText';

const mapParams = (getParam: GetParam<'SpeakerDetail'>) => ({ id_ads: readId(getParam('id_ads', '')) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;

const openPage = (url: string) => NavigateToInternalBrowser({ url });

const videoOf = ({ link, title, created_at: date, total_view }: SpeakerWork) => ({
  title,
  total_view,
  created_id: toNormalDate(date),
  additional_data: { cover_image: youtubeThumbnail(link, 'large'), url_video: link },
});

const Heading = ({ children }: { children: string }) => (
  <Text role="heading" weight={500} color={GUN_METAL} style={styles.heading}>
    {children}
  </Text>
);

/** Shows a speaker with their sessions and works. */
class SpeakerDetail extends Component<Props, { speaker: LoadedRecord<AdRecord> }> {
  _speaker = createRecordLoader<AdRecord>({
    onChange: (speaker) => this.setState({ speaker }),
    load: () => sendRequest(getAdsDetail, { id_ads: this.props.id_ads, id_user: this.props.userData.id_user }),
  });

  state = { speaker: this._speaker.loaded };

  componentDidMount() {
    void this._speaker.load();
  }

  _renderSession = (ads: AdRecord, index: number, { length }: readonly AdRecord[]) => (
    <Touchable
      isLarge
      key={ads.id_ads}
      onPress={() => this.props.navigateTo('SessionDetail', { id_ads: ads.id_ads }, 'push')}
      style={styles.session}
    >
      <SessionCard new_version ads={ads} loading={false} line={index < length - 1} />
    </Touchable>
  );

  _renderSpeaker = ({ title: name, image, description, data_session: sessions, additional_data: data, ...speaker }: AdRecord) => {
    const profession = data.profession?.[0]?.name ?? speaker.profession;
    const { works = [] } = data;
    return (
      <>
        <Image isPerson source={{ uri: image }} size={WP100} aspectRatio={2} fit="contain" />
        <View style={styles.titles}>
          <Text role="heading" size="huge" weight={500} color={GUN_METAL}>
            {name}
          </Text>
          <Text size="mini" color={SHIP_GREY}>
            {profession}
          </Text>
        </View>
        <HorizontalLine />
        {sessions.length > 0 && (
          <View style={styles.sessions}>
            <Heading>{`Sesi bersama ${name}:`}</Heading>
            {sessions.map(this._renderSession)}
          </View>
        )}
        <HorizontalLine />
        <View style={styles.section}>
          <Heading>{`Tentang ${name}:`}</Heading>
          <HtmlText
            html={description.trim()}
            size="mini"
            color={SHIP_GREY}
            lineHeight={WP6}
            onLinkPress={openPage}
            style={styles.about}
          />
        </View>
        <HorizontalLine />
        {works.length > 0 && (
          <View style={styles.section}>
            <Heading>{`Karya ${name}:`}</Heading>
            <ScrollView horizontal showsHorizontalScrollIndicator={false}>
              {works.map((work, index) => (
                <VideoItem key={`${work.link} ${index}`} firstVideo={index === 0} video={videoOf(work)} />
              ))}
            </ScrollView>
          </View>
        )}
      </>
    );
  };

  render() {
    return (
      <Container scrollable title="Profil Pembicara" onBack={this.props.navigateBack} scrollBackgroundColor={WHITE}>
        <LoadedView {...this.state.speaker} refusalMeansNotFound onBack={this.props.navigateBack} onRetry={this._speaker.load}>
          {this._renderSpeaker}
        </LoadedView>
      </Container>
    );
  }
}

export default memberScreen<Props, Params>(SpeakerDetail, mapParams);

const styles = StyleSheet.create({
  titles: { gap: WP1, padding: WP4 },
  heading: { paddingHorizontal: WP4 },
  sessions: { paddingTop: WP6 },
  session: { paddingHorizontal: WP4 },
  section: { gap: WP3, paddingVertical: WP6 },
  about: { paddingHorizontal: WP4 },
});
