import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getExperiences } from '@/core/api/endpoints/portfolio';
import type { ExperienceGroups, Journey } from '@/core/api/records/journey';
import { sendRequest } from '@/core/api/sendRequest';
import { onOwnChange } from '@/core/services/changes/ownChanges';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { GUN_METAL, PALE_GREY, SHIP_GREY, WHITE } from '@/core/util/colors';
import { readId } from '@/core/util/read';
import { WP1, WP2, WP28, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { List } from '@/ui/kit/lists/List';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { TabBarSpacer } from '@/ui/kit/screen/TabBarSpacer';
import { Text } from '@/ui/kit/texts/Text';

import { experienceTexts } from '../experienceTexts';

const mapParams = (getParam: GetParam<'ListExperienceScreen'>) => ({
  idUser: readId(getParam('idUser', '')),
  category: getParam('category', undefined),
  title: getParam('title', ''),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;

const TAB_BAR_SPACER = <TabBarSpacer />;

/** Lists a member's experiences of one kind, with all their photos. */
class ListExperienceScreen extends Component<Props, { experiences: LoadedRecord<ExperienceGroups> }> {
  _experiences = createRecordLoader<ExperienceGroups>({
    onChange: (experiences) => this.setState({ experiences }),
    load: () => sendRequest(getExperiences, { id_user: this.props.idUser }),
  });

  state = { experiences: this._experiences.loaded };

  componentDidMount() {
    this.props.addCleanups(onOwnChange(this._experiences.load));
    void this._experiences.load();
  }

  _editExperience = (experience: Journey) => {
    const form = experienceTexts(experience).isPerformance ? 'EditExperiencePerformance' : 'EditExperienceMusic';
    this.props.navigateTo(form, { experience });
  };

  _renderJourney = (experience: Journey) => {
    const { navigateTo, userData } = this.props;
    const { heading, place, dates, info, isPerformance } = experienceTexts(experience);
    const {
      description,
      additional_data: { media = [] },
    } = experience;
    return (
      <View style={styles.experience}>
        <View style={styles.head}>
          <Text weight={500} color={GUN_METAL} style={styles.heading}>
            {heading}
          </Text>
          {!!userData.id_user && experience.id_user === userData.id_user && (
            <Icon
              centered
              type="MaterialCommunityIcons"
              name="pencil"
              color={SHIP_GREY}
              accessibilityLabel={`Edit ${heading}`}
              onPress={() => this._editExperience(experience)}
            />
          )}
        </View>
        <Text size="mini" color={SHIP_GREY}>
          {(isPerformance ? [place, ...dates] : dates).join('  •  ')}
        </Text>
        <Text size="mini" color={SHIP_GREY}>
          {info}
        </Text>
        {description ? (
          <Text size="mini" color={GUN_METAL} style={styles.description}>
            {description}
          </Text>
        ) : null}
        {media.length > 0 && (
          <View style={styles.photos}>
            {media.map((url, index) => (
              <Touchable
                key={index}
                isLarge
                opacity={0.8}
                accessibilityLabel={`Foto ${index + 1}`}
                onPress={() => navigateTo('ImagePreviewScreen', { images: [{ url }] })}
              >
                <Image source={{ uri: url }} size={WP28} imageStyle={styles.photo} />
              </Touchable>
            ))}
          </View>
        )}
      </View>
    );
  };

  render() {
    const { record, failure } = this.state.experiences;
    const { category, title } = this.props;
    return (
      <Container title={title} onBack={this.props.navigateBack} colors={[PALE_GREY, PALE_GREY]} headerBackground={WHITE}>
        <List
          rows={record && (category ? record[category] : [])}
          hasFailed={!!failure}
          keyExtractor={(experience) => experience.id_journey}
          renderRow={this._renderJourney}
          onRefresh={this._experiences.load}
          footer={TAB_BAR_SPACER}
        />
      </Container>
    );
  }
}

export default memberScreen<Props, Params>(ListExperienceScreen, mapParams);

const styles = StyleSheet.create({
  experience: { gap: WP1, marginBottom: WP2, padding: WP4, backgroundColor: WHITE },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: WP4 },
  heading: { flex: 1 },
  description: { marginTop: WP2 },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: WP2, marginTop: WP2 },
  photo: { borderRadius: 6 },
});
