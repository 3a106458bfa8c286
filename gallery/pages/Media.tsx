import { Component } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { connect } from 'react-redux';

import type { Endpoint } from '@/core/api/endpoint';
import { getProfileArts, getProfileSongs } from '@/core/api/endpoints/portfolio';
import { isAccepted } from '@/core/api/envelope';
import type { Journey } from '@/core/api/records/journey';
import { readSharedPortfolioItem } from '@/core/api/records/sharedPortfolioItem';
import { sendRequest } from '@/core/api/sendRequest';
import { AppConfig } from '@/core/platform/appConfig';
import { toast } from '@/core/platform/toast';
import { onOwnChange } from '@/core/services/changes/ownChanges';
import type { RootState } from '@/core/store/rootReducer';
import { getTime } from '@/core/util/getTime';
import type { Id } from '@/core/util/read';
import { _enhancedNavigation, Icon, Player, Text } from '@/ui';
import { Slider } from '@/ui/kit/fields/Slider';
import { ExpandablePanel } from '@/ui/kit/layout/ExpandablePanel';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import AboutFeatureScreen from '@/ui/widgets/screens/AboutFeatureScreen';
import BrowserScreenNoTab from '@/ui/widgets/screens/BrowserScreenNoTab';
import FinishScreen from '@/ui/widgets/screens/FinishScreen';
import ImagePreviewScreen from '@/ui/widgets/screens/ImagePreviewScreen';
import YoutubePreviewScreen from '@/ui/widgets/screens/YoutubePreviewScreen';
import { SongItem } from '@/ui/widgets/song/SongItem';
import { SongLinkCard } from '@/ui/widgets/song/SongLinkCard';
import { SongPlayerCard } from '@/ui/widgets/song/SongPlayerCard';
import { ExpandableHtml } from '@/ui/widgets/texts/ExpandableHtml';
import { HtmlText } from '@/ui/widgets/texts/HtmlText';
import { ArtistPageSteps, ExperienceSteps } from '@/ui/widgets/wizardSteps';

import type { KitPage } from '../kitPage';
import { Samples } from '../Samples';

interface WorksProps {
  load: Endpoint<{ id_user?: Id }, readonly Journey[]>;
  /** The id of the member whose works are shown. */
  idUser: Id;
  children: (works: readonly Journey[], refresh: () => Promise<void>) => ReactNode;
}

class Works extends Component<WorksProps, { works: readonly Journey[] }> {
  state = { works: [] };
  _unsubscribe?: () => void;

  componentDidMount() {
    void this._load();
    this._unsubscribe = onOwnChange(this._load);
  }

  componentWillUnmount() {
    this._unsubscribe?.();
  }

  _load = async () => {
    const response = await sendRequest(this.props.load, { id_user: this.props.idUser });
    if (isAccepted(response)) this.setState({ works: response.result });
  };

  render() {
    return this.props.children(this.state.works, this._load);
  }
}

interface SongsProps extends EnhancedScreenProps {
  idViewer?: Id;
}

const ARTISTS = ['21', '813'] as const;

const SongRows = ({ idViewer, navigateTo }: SongsProps) => (
  <View>
    {ARTISTS.map((idUser) => (
      <Works key={idUser} load={getProfileSongs} idUser={idUser}>
        {(songs, refresh) =>
          songs.map((song, index) => (
            <SongItem
              key={song.id_journey}
              song={song}
              idViewer={idViewer}
              isMine={song.id_user === idViewer}
              isProfileScreen={song.id_user === idViewer}
              firstSong={index === 0}
              showArtist={idUser === '813'}
              navigateTo={navigateTo}
              refreshData={refresh}
            />
          ))
        }
      </Works>
    ))}
    <SongItem loading idViewer={idViewer} navigateTo={navigateTo} />
  </View>
);

const Songs = connect(({ auth }: RootState) => ({ idViewer: auth.user.id_user }))(_enhancedNavigation<SongsProps>(SongRows));

const SongCards = () => (
  <Works load={getProfileSongs} idUser="813">
    {(songs) =>
      songs.map((song) => {
        const data = readSharedPortfolioItem(song);
        const Card = data.additional_data.in_app_player ? SongPlayerCard : SongLinkCard;
        return (
          <Samples key={data.id} title={Card === SongLinkCard ? 'SongLinkCard' : 'SongPlayerCard'}>
            <Card data={data} />
          </Samples>
        );
      })
    }
  </Works>
);

const PlayedSongs = () => (
  <Works load={getProfileSongs} idUser="21">
    {(songs) => (
      <Player>
        {({
          changeAndPlay,
          isLoading,
          isPlaying,
          onChangeMillis,
          playbackInstanceDuration,
          playbackInstancePosition,
          songUrl,
          toggle,
          toggleSliding,
        }) => (
          <View>
            {songs
              .filter(({ additional_data: data }) => data.in_app_player)
              .map(({ additional_data: { url_song: url = '' }, id_journey: id, title }) => (
                <Samples inline key={id} title={title}>
                  <Icon
                    type="MaterialCommunityIcons"
                    name={url === songUrl && isPlaying ? 'pause' : 'play'}
                    size="massive"
                    accessibilityLabel={`${url === songUrl && isPlaying ? 'Jeda' : 'Putar'} ${title}`}
                    onPress={() => void (url === songUrl ? toggle() : changeAndPlay(url))}
                  />
                  {url === songUrl && isLoading && <Text size="mini">Memuat…</Text>}
                </Samples>
              ))}
            <Samples title={`${getTime(playbackInstancePosition ?? 0)} / ${getTime(playbackInstanceDuration ?? 0)}`}>
              <Slider
                accessibilityLabel="Posisi lagu"
                value={playbackInstancePosition ?? 0}
                maximumValue={playbackInstanceDuration ?? 0}
                onValueChange={() => toggleSliding(true)}
                onSlidingComplete={async (millis) => {
                  await onChangeMillis(millis);
                  toggleSliding(false);
                }}
              />
            </Samples>
          </View>
        )}
      </Player>
    )}
  </Works>
);

const OUTSIDE_HTML = `
<h2>Panggung kecil, suara besar</h2>
<p>Musik <b>kamar</b> tumbuh di <i>mana-mana</i>. Baca <a href="https://majalahnada.example.com/studio-ramah-kantong">panduan
studio</a>, tanya <mention id=12>Budi</mention> atau <a href="user/21">Ana Sari</a>.</p>
<ul><li>Satu mikrofon yang baik<li>Selimut tebal di belakang penyanyi, supaya kamar tidak ikut bernyanyi<ul><li>atau lemari penuh baju</li></ul></ul>
<ol><li>Rekam</li><li>Dengar</li></ol>
<p><img src="${AppConfig.webUrl}/media/news/studio.jpg" alt="Studio di kamar"></p>
<img src="/x.png" onerror="document.title = 'run'"><script>document.title = 'run'</script>
<p><a href="javascript:document.title='run'">Klik aku</a></p>`;

type ScreenPage = Parameters<KitPage['render']>[0];

/** Returns a gallery page that shows one of the app's screens with the given route parameters. */
const screenPage = (title: string, render: (screen: ScreenPage) => ReactNode, params: object = {}): KitPage => ({
  title,
  bare: true,
  render: ({ navigation }) => render({ navigation, route: { key: title, name: title, params } }),
});

const picturesPage: KitPage = {
  title: 'ImagePreviewScreen',
  bare: true,
  render: ({ navigation }) => (
    <Works load={getProfileArts} idUser="813">
      {(works) => {
        const images = works.flatMap(({ attachment = [], title }) =>
          attachment.map(({ attachment_file: url }) => ({ url, label: title, timeStamp: '2026-12-25 19:30' })),
        );
        if (!images.length) return null;
        return (
          <ImagePreviewScreen
            navigation={navigation}
            route={{ key: 'pictures', name: 'ImagePreviewScreen', params: { images } }}
          />
        );
      }}
    </Works>
  ),
};

export const mediaPages: readonly KitPage[] = [
  { title: 'Songs', render: ({ navigation }) => <Songs navigation={navigation} /> },
  { title: 'Song cards', render: () => <SongCards /> },
  { title: 'Player', render: () => <PlayedSongs /> },
  { title: 'HtmlText', render: () => <HtmlText html={OUTSIDE_HTML} size="mini" /> },
  {
    title: 'Expandable texts',
    render: () => (
      <View>
        <Samples title="ExpandableHtml, limited by letters">
          <ExpandableHtml html={OUTSIDE_HTML} cut={{ letters: 100 }} more="Read more..." less="Read less..." size="mini" />
        </Samples>
        <Samples title="ExpandableHtml, limited by lines">
          <ExpandableHtml html={OUTSIDE_HTML} cut={{ lines: 3 }} more="Selengkapnya" size="mini" />
        </Samples>
        <Samples title="ExpandableHtml, short">
          <ExpandableHtml html={'<p>Tanya <a href="user/21">Ana</a></p>'} cut={{ letters: 9 }} more="Read more..." size="mini" />
        </Samples>
        <Samples title="ExpandablePanel, limited by height">
          <ExpandablePanel more="Selengkapnya" less="Tampilkan sedikit" collapsedHeight={80}>
            <HtmlText html={OUTSIDE_HTML} size="mini" />
          </ExpandablePanel>
        </Samples>
        <Samples title="ExpandablePanel, short">
          <ExpandablePanel more="Selengkapnya" less="Tampilkan sedikit" collapsedHeight={80}>
            <Text size="mini">Satu baris</Text>
          </ExpandablePanel>
        </Samples>
        <Samples title="ExpandablePanel, closed">
          <ExpandablePanel more="Lihat Syarat & Ketentuan" less="Sembunyikan">
            <Text size="mini">• Berlaku satu kali</Text>
          </ExpandablePanel>
        </Samples>
      </View>
    ),
  },
  picturesPage,
  screenPage('BrowserScreen', (props) => <BrowserScreenNoTab {...props} />, {
    title: 'Majalah Nada',
    url: 'https://majalahnada.example.com/studio-ramah-kantong',
  }),
  screenPage('BrowserScreen, a script', (props) => <BrowserScreenNoTab {...props} />, { url: "javascript:document.title='run'" }),
  screenPage('YoutubePreviewScreen', (props) => <YoutubePreviewScreen {...props} />, { youtubeId: 'Vlm0Live_01' }),
  screenPage('FinishScreen', (props) => <FinishScreen {...props} />, { buttonAction: () => toast('buttonAction') }),
  screenPage('FinishScreen, centred', (props) => <FinishScreen {...props} />, {
    centered: true,
    buttonBottom: false,
    title: 'Welcome to the Club!',
    buttonText: 'Mulai',
  }),
  screenPage('AboutFeatureScreen', (props) => <AboutFeatureScreen {...props} />),
  {
    title: 'Steps',
    render: () => (
      <View>
        <Samples title="ExperienceSteps">
          <ExperienceSteps index={2} />
        </Samples>
        <Samples title="ArtistPageSteps">
          <ArtistPageSteps index={0} />
          <ArtistPageSteps index={4} />
          <ArtistPageSteps isPremium index={1} />
        </Samples>
      </View>
    ),
  },
];
