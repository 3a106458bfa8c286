import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getProfileSongs, getProfileVideos } from '@/core/api/endpoints/portfolio';
import { isAccepted, mapResult, replaceRefusal } from '@/core/api/envelope';
import type { Journey } from '@/core/api/records/journey';
import { sendRequest } from '@/core/api/sendRequest';
import { alertBackUnsaved } from '@/core/services/alerts/alertWithTwoButton';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { NO_COLOR, ORANGE_BRIGHT, ORANGE_BRIGHT_DARK, SHIP_GREY } from '@/core/util/colors';
import { WP3, WP4, WP5 } from '@/core/util/sizes';
import { isPremiumUser } from '@/core/util/validators';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';
import { WorkRow } from '@/ui/widgets/portfolio/WorkRow';
import { StepButton } from '@/ui/widgets/StepButton';
import { ArtistPageSteps } from '@/ui/widgets/wizardSteps';

const mapParams = (getParam: GetParam<'CreateArtistPage2'>) => ({ artistData: getParam('artistData', undefined) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;
type Works = readonly Journey[];

interface State {
  works: LoadedRecord<Works>;
  /** The chosen songs and videos, in the order in which they were chosen. */
  selected: Works;
}

/** Step 2 of creating an artist page: choosing the songs and videos that the page shows. */
class CreateArtistPage2 extends Component<Props, State> {
  _works = createRecordLoader<Works>({
    onChange: (works) => this.setState({ works }),
    load: async () => {
      const { id_user } = this.props.userData;
      // If the member has no songs or no videos, the service may refuse the request for them. Treat this as an empty list.
      const songs = replaceRefusal<Works>(await sendRequest(getProfileSongs, { id_user }), []);
      const videos = replaceRefusal<Works>(await sendRequest(getProfileVideos, { id_user }), []);
      return isAccepted(songs) ? mapResult(videos, (list) => [...songs.result, ...list]) : songs;
    },
  });

  state: State = { works: this._works.loaded, selected: [] };

  componentDidMount() {
    // The member may have added a song or video on another screen. So load the list again.
    this.props.onRefocus(this._works.load);
    void this._works.load();
  }

  _toggle = (work: Journey) =>
    this.setState(({ selected }) => {
      const others = selected.filter(({ id_journey: id }) => id !== work.id_journey);
      return { selected: others.length < selected.length ? others : [...selected, work] };
    });

  _onBack = () => {
    const { navigateBack } = this.props;
    if (this.state.selected.length) alertBackUnsaved(navigateBack);
    else navigateBack();
  };

  _next = () => {
    const { artistData, navigateTo } = this.props;
    navigateTo('CreateArtistPage3', { artistData: { ...artistData, songs: this.state.selected } });
  };

  _addWork = () => this.props.navigateTo('ProfileScreen');

  _renderWorks = (works: Works) => (
    <>
      {works.map((work) => (
        <WorkRow
          key={work.id_journey}
          type={work.type}
          title={work.title}
          isSelected={this.state.selected.some(({ id_journey: id }) => id === work.id_journey)}
          onPress={() => this._toggle(work)}
        />
      ))}
      <Touchable onPress={this._addWork} style={styles.add}>
        <Text centered size="mini" weight={500} color={ORANGE_BRIGHT_DARK}>
          Add new music/video
        </Text>
      </Touchable>
    </>
  );

  render() {
    return (
      <Container
        scrollable
        title="Create Artist Page"
        onBack={this._onBack}
        outsideScrollContent={() => <StepButton text="NEXT" isEnabled={this.state.selected.length > 0} onPress={this._next} />}
      >
        <ArtistPageSteps index={2} isPremium={isPremiumUser(this.props.userData.account_type)} style={styles.steps} />
        <View style={styles.page}>
          <Text size="large" weight={500} color={ORANGE_BRIGHT}>
            Select Songs
          </Text>
          <Text size="mini" color={SHIP_GREY} style={styles.intro}>
            Select one or more of your songs to be featured in your Artist Page
          </Text>
          <LoadedView {...this.state.works} onRetry={this._works.load}>
            {this._renderWorks}
          </LoadedView>
        </View>
      </Container>
    );
  }
}

export default memberScreen<Props, Params>(CreateArtistPage2, mapParams);

const styles = StyleSheet.create({
  steps: { backgroundColor: NO_COLOR },
  page: { flexGrow: 1, padding: WP5 },
  intro: { marginBottom: WP3 },
  add: { marginTop: WP4, padding: WP4, borderWidth: 1, borderStyle: 'dashed', borderColor: ORANGE_BRIGHT_DARK, borderRadius: 9 },
});
