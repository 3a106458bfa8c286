import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getListTopics } from '@/core/api/endpoints/timeline';
import { mapResult } from '@/core/api/envelope';
import type { TimelineTopic } from '@/core/api/records/timelineTopic';
import { sendRequest } from '@/core/api/sendRequest';
import { publishPost } from '@/core/services/changes/createEndpoints';
import { publish } from '@/core/services/changes/publication';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { NavigationService } from '@/core/services/navigationService';
import { showReviewIfNotYet } from '@/core/services/reviewHelper';
import { removePostDraft } from '@/core/storage/postDraft';
import { GUN_METAL, PALE_BLUE, SHIP_GREY, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP1, WP2, WP3, WP4, WP5 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { HeaderAction } from '@/ui/kit/headers/HeaderAction';
import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { PageScroll } from '@/ui/kit/screen/PageScroll';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Collapsible } from '@/ui/kit/texts/Collapsible';
import { Text } from '@/ui/kit/texts/Text';

import { draftParams } from './draftParams';
import { returnToTimeline } from './returnToTimeline';
import { topicsToChoose } from './topicsToChoose';

type Props = MemberScreenProps & ReturnType<typeof draftParams>;

interface State {
  topics: LoadedRecord<readonly TimelineTopic[]>;
  selectedIds: readonly Id[];
}

const MAX_TOPICS = 2;
const REVIEW_DELAY_MS = 2000;

/** The second step of creating a post: choosing its topics. */
class FeedPostTopic extends Component<Props, State> {
  _topics = createRecordLoader<readonly TimelineTopic[]>({
    onChange: (topics) => this.setState({ topics }),
    load: async () =>
      mapResult(await sendRequest(getListTopics, { id_user: this.props.userData.id_user, show: true }), topicsToChoose),
  });

  state: State = { topics: this._topics.loaded, selectedIds: this.props.draft.selectedIds };

  /**
   * True after the first tap on "Publish". The screen is still visible for a moment then, and a second tap must not send the
   * post again.
   */
  _isPublished = false;

  componentDidMount() {
    void this._topics.load();
  }

  _select = (id: Id) => this.setState(({ selectedIds }) => ({ selectedIds: [...selectedIds, id] }));

  _unselect = (id: Id) => this.setState(({ selectedIds }) => ({ selectedIds: selectedIds.filter((other) => other !== id) }));

  _publish = () => {
    if (this._isPublished) return;
    this._isPublished = true;
    const { draft, userData } = this.props;
    const { selectedIds } = this.state;
    const { description, images, role } = draft;
    const publication = publish({ route: 'FeedPostScreen', params: { ...draft, selectedIds } }, publishPost, {
      description,
      id_user: userData.id_user,
      image: images.map(({ base64 }) => base64),
      image_name: images.map(({ fileName }) => fileName),
      id_topic: selectedIds,
      role: role === 'Circle' ? 'circle' : 'community',
    });
    void removePostDraft();
    returnToTimeline(this.props);
    if (userData.total_post) setTimeout(() => void this._promptForReview(publication), REVIEW_DELAY_MS);
  };

  /**
   * Asks for an app review, but only if the post was published and the timeline is open, where the member sees the new
   * post.
   */
  _promptForReview = async (publication: Promise<boolean>) => {
    const isPublished = await publication;
    if (isPublished && NavigationService.navigationRef.getCurrentRoute()?.name === 'TimelineScreen') await showReviewIfNotYet();
  };

  _renderHeader = () => (
    <HeaderNormal
      centered
      text="Pilih Topik"
      iconLeftOnPress={this.props.navigateBack}
      rightComponent={<HeaderAction text="Publish" isEnabled={this.state.selectedIds.length > 0} onPress={this._publish} />}
    />
  );

  _renderCard = ({ id_topic: id, topic_name: name, description, image }: TimelineTopic) => (
    <View key={id} style={styles.card}>
      <Image source={{ uri: image }} size="medium" imageStyle={styles.picture} />
      <View style={styles.texts}>
        <Text size="mini" weight={500} color={GUN_METAL}>
          {name}
        </Text>
        {description ? (
          <Text size="xmini" color={SHIP_GREY}>
            {description}
          </Text>
        ) : null}
      </View>
      <Icon
        centered
        name="close"
        size="small"
        color={SHIP_GREY_CALM}
        accessibilityLabel={`Hapus ${name}`}
        onPress={() => this._unselect(id)}
      />
    </View>
  );

  _renderTopics = (topics: readonly TimelineTopic[]) => {
    const { selectedIds } = this.state;
    const isFull = selectedIds.length >= MAX_TOPICS;
    const isSelected = ({ id_topic: id }: TimelineTopic) => selectedIds.includes(id);
    return (
      <PageScroll contentContainerStyle={styles.content}>
        <Collapsible isOpen={selectedIds.length > 0}>
          <View style={styles.cards}>{topics.filter(isSelected).map(this._renderCard)}</View>
        </Collapsible>
        <View style={styles.heading}>
          <Text role="heading" size="mini" weight={500} color={GUN_METAL}>
            Topik Pilihan
          </Text>
          <Text size="xmini" color={SHIP_GREY}>
            {`${selectedIds.length}/${MAX_TOPICS}`}
          </Text>
        </View>
        <View style={styles.chips}>
          {topics
            .filter((topic) => !isSelected(topic))
            .map(({ id_topic: id, topic_name: name }) => (
              <ButtonV2
                key={id}
                text={name}
                textColor={isFull ? PALE_BLUE : SHIP_GREY}
                disabled={isFull}
                onPress={() => this._select(id)}
              />
            ))}
        </View>
      </PageScroll>
    );
  };

  render() {
    return (
      <Container renderHeader={this._renderHeader} borderedHeader colors={[WHITE, WHITE]}>
        <LoadedView {...this.state.topics} onRetry={this._topics.load}>
          {this._renderTopics}
        </LoadedView>
      </Container>
    );
  }
}

export default memberScreen<Props, ReturnType<typeof draftParams>>(FeedPostTopic, draftParams);

const styles = StyleSheet.create({
  content: { paddingBottom: WP5 },
  cards: { gap: WP3, paddingHorizontal: WP5, paddingTop: WP4 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP3,
    padding: WP3,
    borderWidth: 1,
    borderColor: PALE_BLUE,
    borderRadius: 7,
  },
  picture: { borderRadius: WP2 },
  texts: { flex: 1, gap: WP1 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: WP5,
    paddingVertical: WP4,
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: WP2, paddingHorizontal: WP5 },
});
