import { createRef, PureComponent } from 'react';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent } from 'react-native';

import type { TimelineTopic } from '@/core/api/records/timelineTopic';
import { GUN_METAL, NAVY_DARK, PALE_GREY, SHIP_GREY, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { HP1, WP2, WP20, WP3, WP4, WP6 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/buttons/Button';
import { HorizontalLine } from '@/ui/kit/layout/HorizontalLine';
import { Icon } from '@/ui/kit/pictures/Icon';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

import { HEADER_ROW } from './headerRow';

/** Fades out the topics at the end of the row. Without this gradient, they would look cut off. */
const FADE_OUT = ['rgba(255, 255, 255, 0)', WHITE];

const SKELETON = Array.from({ length: 4 }, () => ({ width: WP20, height: WP6, borderRadius: 4 }));

interface Props {
  topics: readonly TimelineTopic[] | undefined;
  topicId: Id;
  onTopicPress: (topic: TimelineTopic) => void;
  /**
   * Shown directly below the row of topics. The progress bar for a new post has a negative margin, so it covers the row while
   * the post is being sent.
   */
  children?: ReactNode;
}

interface State {
  /** True while all topics are listed below the row. */
  expand: boolean;
}

/** Lets the member select a topic, either in a row that scrolls or in a list of all topics. */
export class TopicRow extends PureComponent<Props, State> {
  state: State = { expand: false };
  _scroll = createRef<ScrollView>();
  _offsets: Partial<Record<Id, number>> = {};

  componentDidUpdate({ topicId }: Props, { expand }: State) {
    // Only scroll after these changes. After other updates, the row could move while the member is scrolling it.
    if (topicId !== this.props.topicId || expand !== this.state.expand) this._showChosen();
  }

  _showChosen() {
    const offset = this._offsets[this.props.topicId];
    if (offset) this._scroll.current?.scrollTo({ x: offset - WP4, animated: true });
  }

  _onChipLayout = (id: Id, { nativeEvent }: LayoutChangeEvent) => {
    const isNew = !(id in this._offsets);
    this._offsets[id] = nativeEvent.layout.x;
    if (isNew && id === this.props.topicId) this._showChosen();
  };

  _toggle = () => this.setState(({ expand }) => ({ expand: !expand }));

  _renderChip = (topic: TimelineTopic) => (
    <Button
      toggle
      borderless
      marginless
      centered
      compact="center"
      shadow="none"
      radius={4}
      text={topic.topic_name}
      textSize="xmini"
      textWeight={400}
      backgroundColor={NAVY_DARK}
      toggleActive={topic.id_topic === this.props.topicId}
      toggleActiveColor={WHITE}
      toggleInactiveColor={PALE_GREY}
      toggleInactiveTextColor={SHIP_GREY}
      onPress={() => this.props.onTopicPress(topic)}
      style={styles.chip}
    />
  );

  render() {
    const { topics, children } = this.props;
    const { expand } = this.state;
    if (!topics) {
      return (
        <>
          <Skeleton layout={SKELETON} containerStyle={[styles.row, styles.chips]} />
          {children}
        </>
      );
    }
    return (
      <>
        <View style={styles.row}>
          {expand ? (
            <Text role="heading" size="mini" weight={500} color={GUN_METAL} style={styles.title}>
              Kategori Topik
            </Text>
          ) : (
            <ScrollView ref={this._scroll} horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
              {topics.map((topic) => (
                <View key={topic.id_topic} onLayout={(event) => this._onChipLayout(topic.id_topic, event)}>
                  {this._renderChip(topic)}
                </View>
              ))}
            </ScrollView>
          )}
          <LinearGradient colors={FADE_OUT} radius={0} style={styles.fade} />
          <Icon
            type="MaterialIcons"
            name={expand ? 'expand-less' : 'expand-more'}
            size="large"
            color={SHIP_GREY}
            centered
            accessibilityLabel={expand ? 'Tutup daftar topik' : 'Semua topik'}
            onPress={this._toggle}
            style={styles.fold}
          />
        </View>
        {children}
        {expand && (
          <>
            <HorizontalLine />
            <View style={styles.grid}>
              {topics.map((topic) => (
                <View key={topic.id_topic}>{this._renderChip(topic)}</View>
              ))}
            </View>
          </>
        )}
      </>
    );
  }
}

const styles = StyleSheet.create({
  row: { height: HEADER_ROW, flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, marginLeft: WP4 },
  chips: { alignItems: 'center', gap: WP2, paddingLeft: WP4, paddingRight: WP4 },
  // Each button is as high as the whole row of topics, so that it is easy to press.
  chip: { height: HEADER_ROW, justifyContent: 'center' },
  fold: { width: HEADER_ROW, height: HEADER_ROW, marginRight: WP4 - WP3 },
  fade: { width: WP4, height: '100%', marginLeft: -WP4, pointerEvents: 'none' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: WP2, paddingHorizontal: WP4, paddingVertical: HP1 },
});
