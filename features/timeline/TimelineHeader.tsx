import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TimelineTopic } from '@/core/api/records/timelineTopic';
import { openMembership } from '@/core/services/openMembership';
import { WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { HP3, WP100, WP4, WP5 } from '@/core/util/sizes';
import { isAndroid } from '@/core/util/system';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { HorizontalLine } from '@/ui/kit/layout/HorizontalLine';
import { Image } from '@/ui/kit/pictures/Image';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { CustomTabBar } from '@/ui/kit/tabs/CustomTabBar';
import { ChatButton } from '@/ui/widgets/ChatButton';

import { TopicRow } from './TopicRow';
import { UploadProgressBar } from './UploadProgressBar';

interface Props {
  /** The index of the selected tab: 0 is COMMUNITY, 1 is CIRCLE. */
  index: number;
  onTabPress: (index: number) => void;
  /** `undefined` until the topics have been loaded. Until then, placeholders are shown in their row. */
  topics: readonly TimelineTopic[] | undefined;
  topicId: Id;
  onTopicPress: (topic: TimelineTopic) => void;
  isPremium: boolean;
  navigateTo: NavigateTo;
  newMessageCount: number;
}

const TABS = [{ title: 'COMMUNITY' }, { title: 'CIRCLE' }];

export class TimelineHeader extends PureComponent<Props> {
  _openMembership = () => {
    const { isPremium, navigateTo } = this.props;
    openMembership(navigateTo, isPremium ? null : 'timeline');
  };

  render() {
    const { index, onTabPress, topics, topicId, onTopicPress, isPremium, navigateTo, newMessageCount } = this.props;
    const hasTopics = index === 0 && topics?.length !== 0;
    const strip = <UploadProgressBar isOverRow={hasTopics} navigateTo={navigateTo} />;
    return (
      <View style={styles.header}>
        <View style={styles.row}>
          <View style={styles.tabs}>
            <CustomTabBar variant="header" routes={TABS} activeIndex={index} onPress={onTabPress} />
          </View>
          {isAndroid && (
            <Touchable
              accessibilityLabel={isPremium ? 'Premium Membership' : 'Jadi member Premium'}
              onPress={this._openMembership}
              style={styles.badge}
            >
              <Image
                source={
                  isPremium ? require('@/assets/icons/badgeVelumoPremium.png') : require('@/assets/icons/badgeVelumoFree.png')
                }
                size={HP3}
              />
            </Touchable>
          )}
          <ChatButton newMessageCount={newMessageCount} size={WP5} fromScreen="TimelineScreen" navigateTo={navigateTo} />
        </View>
        <HorizontalLine />
        {hasTopics ? (
          <TopicRow topics={topics} topicId={topicId} onTopicPress={onTopicPress}>
            {strip}
          </TopicRow>
        ) : (
          strip
        )}
        {hasTopics && <HorizontalLine />}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // The header and the first post both have a line where they meet. Without this margin, the line would look twice as thick.
  header: { width: WP100, backgroundColor: WHITE, marginBottom: -1 },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: WP4 },
  tabs: { flex: 1 },
  badge: { marginRight: WP4 },
});
