import { Component } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { isAccepted, mapResult } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import type { AlbumCategory } from '@/core/api/records/settingValues';
import type { PictureSource } from '@/core/platform/picture';
import { fetchAccountType } from '@/core/services/fetchAccountType';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { openMembership } from '@/core/services/openMembership';
import { WHITE } from '@/core/util/colors';
import { WP10, WP2, WP3, WP4, WP43, WP6 } from '@/core/util/sizes';
import { isIos } from '@/core/util/system';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';
import { VelucastAlbumCard } from '@/ui/widgets/cards/VelucastAlbumCard';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { fetchAlbumCategories, fetchAlbums } from './albums';

interface Home {
  newest: readonly AdRecord[];
  categories: readonly AlbumCategory[];
}

interface State {
  home: LoadedRecord<Home>;
  accountType?: string;
}

/** The gradient behind the name of a category. It is dark at the left, where the name begins. */
const SHADE = ['rgba(0, 0, 0, .7)', 'rgba(0, 0, 0, 0)'];

const BADGES: Readonly<Record<string, PictureSource | undefined>> = {
  free: require('@/assets/icons/userFreeBadge.png'),
  basic: require('@/assets/icons/userBasicBadge.png'),
  pro: require('@/assets/icons/userProBadge.png'),
  maestro: require('@/assets/icons/userMaestroBadge.png'),
};

/**
 * Loads the newest albums and the categories. Only fails if both requests fail, because the screen can also show only the
 * albums or only the categories.
 */
async function fetchHome(): Promise<ApiResult<Home>> {
  const [albums, categories] = await Promise.all([fetchAlbums({ start: 0, limit: 5 }), fetchAlbumCategories()]);
  if (!isAccepted(albums)) return mapResult(categories, (found) => ({ newest: [], categories: found }));
  return mapResult(albums, (newest) => ({ newest, categories: isAccepted(categories) ? categories.result : [] }));
}

/** Shows the newest podcast albums and all podcast categories. */
class VelucastScreen extends Component<MemberScreenProps, State> {
  _home = createRecordLoader<Home>({ load: fetchHome, onChange: (home) => this.setState({ home }) });

  state: State = { home: this._home.loaded };

  componentDidMount() {
    void this._load();
    this.props.onRefocus(this._loadMembership);
  }

  _load = async () => {
    await Promise.all([this._home.load(), this._loadMembership()]);
  };

  _loadMembership = async () => {
    const { id_user } = this.props.userData;
    if (!id_user || isIos) return;
    this.setState({ accountType: await fetchAccountType(id_user) });
  };

  _openMembership = () => openMembership(this.props.navigateTo, this.state.accountType === 'free' ? 'velumo_play' : null);

  _renderBadge() {
    const { accountType } = this.state;
    if (!accountType) return undefined;
    const badge = BADGES[accountType];
    return (
      <Touchable accessibilityLabel="Premium Membership" onPress={this._openMembership} style={styles.badge}>
        {badge && <Image source={badge} size={94} aspectRatio={94 / 28} />}
      </Touchable>
    );
  }

  _renderNewest(albums: readonly AdRecord[]) {
    return (
      <View style={styles.section}>
        <SectionHeading title="Newest Added" />
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
          {albums.map((album) => (
            <Touchable
              isLarge
              key={album.id_ads}
              onPress={() => this.props.navigateTo('VelucastDetail', { id_ads: album.id_ads })}
            >
              <VelucastAlbumCard ads={album} />
            </Touchable>
          ))}
        </ScrollView>
      </View>
    );
  }

  _renderCategories(categories: readonly AlbumCategory[]) {
    return (
      <View style={styles.section}>
        <SectionHeading title="Category" />
        <View style={styles.grid}>
          {categories.map((category) => (
            <Touchable
              isLarge
              key={category.id_vc_album_category}
              onPress={() => this.props.navigateTo('VelucastListAlbum', { category })}
              style={styles.tile}
            >
              <Image
                source={category.bg_image ? { uri: category.bg_image } : require('@/assets/images/bgHeadphone.png')}
                size={WP43}
                aspectRatio={65 / 36}
              />
              <LinearGradient colors={SHADE} radius={0} style={styles.name}>
                <Text numberOfLines={3} size="mini" weight={500} color={WHITE}>
                  {category.category_name}
                </Text>
              </LinearGradient>
            </Touchable>
          ))}
        </View>
      </View>
    );
  }

  render() {
    return (
      <Container
        scrollable
        title="Velumo Learn"
        onBack={this.props.navigateBack}
        right={this._renderBadge()}
        scrollBackgroundColor={WHITE}
        onPullDownToRefresh={this._load}
      >
        <LoadedView {...this.state.home} onRetry={this._home.load}>
          {({ newest, categories }) => (
            <View style={styles.page}>
              {newest.length > 0 && this._renderNewest(newest)}
              {categories.length > 0 && this._renderCategories(categories)}
            </View>
          )}
        </LoadedView>
      </Container>
    );
  }
}

export default memberScreen(VelucastScreen);

const styles = StyleSheet.create({
  badge: { minWidth: 94, minHeight: 28, marginRight: WP4 },
  page: { paddingBottom: WP10 },
  section: { paddingTop: WP6, gap: WP4 },
  row: { paddingHorizontal: WP4, gap: WP3 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: WP4, paddingHorizontal: WP4 },
  tile: { borderRadius: WP2, overflow: 'hidden' },
  name: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    justifyContent: 'center',
    paddingLeft: WP3,
    paddingRight: WP10,
  },
});
