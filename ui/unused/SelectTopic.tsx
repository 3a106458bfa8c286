import { Component } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { getListTopics } from '@/core/api/endpoints/timeline';
import type { TimelineTopic } from '@/core/api/records/timelineTopic';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { GREY, GREY_CALM_SEMI, ORANGE_BRIGHT, SHIP_GREY, TOMATO, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP100, WP2, WP3, WP4, WP5, WP6 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/buttons/Button';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { Sheet } from '@/ui/kit/sheets/Sheet';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  /** The ids of the topics that are selected at first, in the order in which they were selected. */
  topicIds: readonly (Id | number)[];
  onChange: (topics: readonly TimelineTopic[], isWholeList: true) => void;
}

interface State {
  suggestions: LoadedRecord<readonly TimelineTopic[]>;
  /** The ids of the selected topics, in the order in which they were selected. */
  selected: readonly Id[];
  isModalVisible: boolean;
}

const MAX_TOPICS = 2;
const PICTURE_SHAPE = 1.7325392528424473;

/**
 * A button for choosing the topics of a post. Opens a page with all topics. The selection is kept, no matter how the member
 * closes the page.
 */
export class SelectTopic extends Component<Props, State> {
  _topics = createRecordLoader<readonly TimelineTopic[]>({
    onChange: (suggestions) => this.setState({ suggestions }),
    load: () => sendRequest(getListTopics, { show: true }),
    onRecord: (topics) => {
      const isOffered = (id: Id) => topics.some(({ id_topic: other }) => other === id);
      this.setState(({ selected }) => ({ selected: selected.filter(isOffered) }), this._emitChange);
    },
  });

  state: State = { suggestions: this._topics.loaded, selected: this.props.topicIds.map(String), isModalVisible: false };

  componentDidMount() {
    void this._topics.load();
  }

  /**
   * Passes the selection to `onChange`. Does nothing until the topics have loaded, so that the caller keeps the earlier
   * selection.
   */
  _emitChange = () => {
    const {
      selected,
      suggestions: { record: topics },
    } = this.state;
    if (topics)
      this.props.onChange(
        selected.flatMap((id) => topics.filter(({ id_topic: other }) => other === id)),
        true,
      );
  };

  _open = () => this.setState({ isModalVisible: true });

  _close = () => this.setState({ isModalVisible: false }, this._emitChange);

  _toggle = (id: Id) =>
    this.setState(({ selected }) => {
      if (selected.includes(id)) return { selected: selected.filter((other) => other !== id) };
      return selected.length < MAX_TOPICS ? { selected: [...selected, id] } : null;
    });

  _renderHeader = () => {
    const isEmpty = !this.state.selected.length;
    const color = isEmpty ? GREY_CALM_SEMI : ORANGE_BRIGHT;
    return (
      <HeaderNormal
        centered
        text="Select Topic"
        iconLeftSize="small"
        iconLeftOnPress={this._close}
        rightComponent={
          <Button
            marginless
            compact="center"
            shadow="none"
            text="Done"
            textSize="mini"
            textColor={color}
            disable={isEmpty}
            disableColor={WHITE}
            radius={6}
            contentStyle={[styles.done, { borderColor: color }]}
            style={styles.right}
            onPress={this._close}
          />
        }
      />
    );
  };

  _renderTopic = ({ id_topic: id, topic_name: name, description }: TimelineTopic) => {
    const isSelected = this.state.selected.includes(id);
    return (
      <Touchable key={id} isLarge role="checkbox" checked={isSelected} style={styles.topic} onPress={() => this._toggle(id)}>
        <Image
          source={isSelected ? require('@/assets/icons/icCheckboxActive.png') : require('@/assets/icons/icCheckboxInactive.png')}
          size={WP5}
        />
        <View style={styles.texts}>
          <Text size="mini" weight={600} color={isSelected ? TOMATO : GREY}>
            {name}
          </Text>
          <Text size="tiny" color={SHIP_GREY}>
            {description}
          </Text>
        </View>
      </Touchable>
    );
  };

  _renderPage() {
    return (
      <Container renderHeader={this._renderHeader}>
        <LoadedView {...this.state.suggestions} onRetry={this._topics.load}>
          {(topics) => (
            <>
              <ScrollView bounces={false} contentContainerStyle={styles.topics}>
                <Text size="mini" color={GREY}>
                  Select topic about you post
                  <Text size="mini" color={TOMATO}>{` (${MAX_TOPICS - this.state.selected.length} remaining)`}</Text>
                </Text>
                {topics.map(this._renderTopic)}
              </ScrollView>
              <Image source={require('@/assets/images/illTopics.png')} size={WP100} aspectRatio={PICTURE_SHAPE} />
            </>
          )}
        </LoadedView>
      </Container>
    );
  }

  render() {
    const { selected, isModalVisible } = this.state;
    const isFull = selected.length >= MAX_TOPICS;
    const color = isFull ? GREY_CALM_SEMI : TOMATO;
    return (
      <>
        <Touchable
          disabled={isFull}
          style={[styles.trigger, { borderColor: color, backgroundColor: isFull ? WHITE : color }]}
          onPress={this._open}
        >
          <Text size="small" weight={600} color={isFull ? GREY_CALM_SEMI : WHITE}>
            Select Topic
          </Text>
          <Image
            source={
              isFull ? require('@/assets/icons/icPlusCircleInactive.png') : require('@/assets/icons/icPlusCircleActive.png')
            }
            size={WP5}
          />
        </Touchable>
        <Sheet isVisible={isModalVisible} position="bottom" panelStyle={styles.page} onBack={this._close}>
          {this._renderPage()}
        </Sheet>
      </>
    );
  }
}

const styles = StyleSheet.create({
  trigger: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: WP2,
    paddingVertical: WP2,
    paddingHorizontal: WP3,
    borderWidth: 2,
    borderRadius: 8,
  },
  page: { flex: 1, backgroundColor: WHITE },
  done: { borderWidth: 1 },
  right: { marginRight: WP4 },
  topics: { gap: WP4, padding: WP5 },
  topic: { flexDirection: 'row', gap: WP3, minHeight: WP6 },
  texts: { flex: 1 },
});
