import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { postRegisterStep3_v2 } from '@/core/api/endpoints/auth';
import { getTopGenre } from '@/core/api/endpoints/pickLists';
import { isAccepted, NO_RESPONSE } from '@/core/api/envelope';
import type { TopGenre } from '@/core/api/records/suggestions';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { GREY_SEMI, ORANGE_BRIGHT_DARK, PINK_RED_DARK, WHITE } from '@/core/util/colors';
import { WP1, WP10, WP2, WP20 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';

import { closeSignIn } from './closeSignIn';
import { isRegisteredByEmail } from './isRegisteredByEmail';
import { LegacyPage } from './LegacyPage';

const mapParams = (getParam: GetParam<'RegisterGenreScreen'>) => ({ initialLoaded: getParam('initialLoaded', false) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params & { navigation: ScreenNavigation };

interface State {
  genres: LoadedRecord<readonly TopGenre[]>;
  /** The chosen genres, in the order in which they were chosen. */
  interest_name: readonly string[];
}

const MIN_GENRES = 3;
const SHOWN_GENRES = 24;

/**
 * Step 3 of the older registration (version 2): the member chooses favourite genres. After this step, members who registered
 * by e-mail still have to verify their address.
 */
class RegisterGenreScreen extends Component<Props, State> {
  _genres = createRecordLoader<readonly TopGenre[]>({
    onChange: (genres) => this.setState({ genres }),
    load: async () => {
      const response = await sendRequest(getTopGenre, { limit: SHOWN_GENRES });
      // The member can't finish this step without choosing genres, and can't skip it. So treat an empty list like a failed
      // request: the screen then shows a retry button.
      return isAccepted(response) && !response.result.length ? NO_RESPONSE : response;
    },
  });

  state: State = { genres: this._genres.loaded, interest_name: [] };

  componentDidMount() {
    void this._genres.load();
  }

  _toggle = (name: string) =>
    this.setState(({ interest_name: chosen }) => ({
      interest_name: chosen.includes(name) ? chosen.filter((genre) => genre !== name) : [...chosen, name],
    }));

  _next = async () => {
    const { userData, navigation, navigateTo } = this.props;
    const { interest_name } = this.state;
    if (!(await sendForm(this.props, postRegisterStep3_v2, { interest_name, id_user: userData.id_user }))) return;
    if (isRegisteredByEmail(userData)) navigateTo('RegisterVerificationScreen');
    else closeSignIn(navigation);
  };

  _renderTile = ({ genre_name: name, icon }: TopGenre) => {
    const isSelected = this.state.interest_name.includes(name);
    return (
      <Touchable key={name} isLarge opacity={0.8} selected={isSelected} onPress={() => this._toggle(name)}>
        <LinearGradient colors={isSelected ? [PINK_RED_DARK, ORANGE_BRIGHT_DARK] : [GREY_SEMI]} radius={WP1} style={styles.tile}>
          <Image source={{ uri: icon }} size={WP10} />
          <Text centered numberOfLines={1} size="tiny" color={WHITE}>
            {name}
          </Text>
        </LinearGradient>
      </Touchable>
    );
  };

  render() {
    const { initialLoaded, isLoading } = this.props;
    const { genres, interest_name: chosen } = this.state;
    return (
      <LegacyPage
        variant="night"
        step={3}
        title="What Do You Like"
        text="Please share with us at least 3 of your favorite genres so we can display content cording on your preferences!"
        blocksBack={initialLoaded}
        isLoading={isLoading}
        action={{ text: 'Next', isEnabled: chosen.length >= MIN_GENRES, onPress: this._next }}
      >
        <View style={genres.failure && styles.failed}>
          <LoadedView {...genres} small onRetry={this._genres.load}>
            {(tiles) => <View style={styles.tiles}>{tiles.map(this._renderTile)}</View>}
          </LoadedView>
        </View>
      </LegacyPage>
    );
  }
}

export default memberScreen<Props, Params>(RegisterGenreScreen, mapParams);

const styles = StyleSheet.create({
  // A white background for the error message. Its grey text would be unreadable on the dark background of the page.
  failed: { backgroundColor: WHITE, borderRadius: WP2 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: WP2 },
  tile: { width: WP20, height: WP20, alignItems: 'center', justifyContent: 'center', gap: WP1, padding: WP1 },
});
