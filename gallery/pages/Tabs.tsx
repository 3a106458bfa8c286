import { Component } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import { toast } from '@/core/platform/toast';
import type { RootState } from '@/core/store/rootReducer';
import { CLEAR_BLUE, DARK_INDIGO, ORANGE_BRIGHT, PALE_BLUE, PALE_GREY, WHITE } from '@/core/util/colors';
import { WP10, WP100, WP2, WP20, WP4, WP50, WP55, WP6, WP80, WP90 } from '@/core/util/sizes';
import { _enhancedNavigation, Container, Image, InputSearch, Text } from '@/ui';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Carousel } from '@/ui/kit/lists/Carousel';
import { List } from '@/ui/kit/lists/List';
import { FEEDBACK_ROW, featureMenu } from '@/ui/kit/menus/featureMenu';
import { MenuButton } from '@/ui/kit/menus/MenuButton';
import { FloatingHeaderScreen } from '@/ui/kit/screen/FloatingHeaderScreen';
import { MessageBar } from '@/ui/kit/screen/MessageBar';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { CustomTabBar } from '@/ui/kit/tabs/CustomTabBar';
import { Tabs } from '@/ui/kit/tabs/Tabs';

import { framedPage } from '../framedPage';
import type { KitPage } from '../kitPage';
import { Samples } from '../Samples';
import { WithState } from '../WithState';

const BADGE = require('@/assets/icons/badgePremium.png');
const PICTURE = require('@/assets/images/bgVelumoLearn.png');

const rowsOf = (name: string, count: number) => Array.from({ length: count }, (_, index) => `${name} ${index + 1}`);
const keyExtractor = (row: string) => row;

const Row = ({ name }: { name: string }) => (
  <Touchable onPress={() => toast(name)} style={styles.row}>
    <Text size="mini">{name}</Text>
  </Touchable>
);
const renderRow = (name: string) => <Row name={name} />;

const Cover = ({ name }: { name: string }) => (
  <View style={styles.cover}>
    <Text weight={600} color={WHITE}>
      {name}
    </Text>
  </View>
);
const renderCover = (name: string) => <Cover name={name} />;

const CATEGORIES = [
  { title: 'Announcement' },
  { title: 'Collaboration' },
  { title: 'Submission' },
  { title: 'Artists Spotlight' },
  { title: 'Event' },
];

/** Each tab has its own vertical list, which contains a horizontal carousel. */
class SwipedTabs extends Component<EnhancedScreenProps, { index: number }> {
  state = { index: 0 };

  _setIndex = (index: number) => this.setState({ index });

  _renderPage = (index: number) => {
    const name = CATEGORIES[index]?.title ?? '';
    return (
      <List
        testID={name}
        style={styles.list}
        rows={rowsOf(name, 40)}
        keyExtractor={keyExtractor}
        renderRow={renderRow}
        onRefresh={() => Promise.resolve()}
        header={
          <View style={styles.head}>
            <InputSearch placeholder={`Cari ${name}`} />
            <Carousel
              items={rowsOf('Sampul', 4)}
              keyExtractor={keyExtractor}
              renderItem={renderCover}
              itemWidth={WP50}
              gap={WP2}
              inset={0}
            />
          </View>
        }
      />
    );
  };

  render() {
    return (
      <Container title="Listings" onBack={this.props.navigateBack}>
        <Tabs
          variant="strip"
          tabs={CATEGORIES}
          index={this.state.index}
          onIndexChange={this._setIndex}
          renderPage={this._renderPage}
        />
      </Container>
    );
  }
}

const HUB = [{ title: 'PODCAST' }, { title: 'VIDEOS' }];
const hubMenu = featureMenu<{ onShare?: () => void; onCreate?: () => void }>([
  { name: 'Mulai Kolaborasi', iconName: 'plus', getAction: ({ onCreate }) => onCreate },
  { name: 'Bagikan', iconName: 'share-variant', getAction: ({ onShare }) => onShare },
  FEEDBACK_ROW,
]);
const HubMenu = connect(({ auth }: RootState) => ({ userData: auth.user }))(MenuButton<{ onShare?: () => void }>);

/** Tabs that can't be swiped, only pressed. The whole page scrolls under a header that fades in. */
class Hub extends Component<EnhancedScreenProps, { index: number }> {
  state = { index: 0 };

  _setIndex = (index: number) => this.setState({ index });

  _renderPage = (index: number) => (
    <View>
      {rowsOf(index ? 'Video' : 'Podcast', index ? 12 : 30).map((name) => (
        <Row key={name} name={name} />
      ))}
    </View>
  );

  render() {
    const { navigateBack, navigateTo } = this.props;
    return (
      <FloatingHeaderScreen
        scrollable
        scrollBackgroundColor={WHITE}
        title="Podcasts & Videos"
        onBack={navigateBack}
        right={<HubMenu menu={hubMenu} navigateTo={navigateTo} onShare={() => toast('Bagikan')} />}
        below={<MessageBar />}
      >
        <Image source={PICTURE} size={WP100} aspectRatio={20 / 11} />
        <View style={styles.overlap}>
          <Tabs
            noSwipe
            fitsPage
            variant="card"
            tabs={HUB}
            index={this.state.index}
            onIndexChange={this._setIndex}
            renderPage={this._renderPage}
          />
        </View>
      </FloatingHeaderScreen>
    );
  }
}

/** A header whose colours change while the list is scrolled. */
const Programme = ({ navigateBack }: EnhancedScreenProps) => (
  <FloatingHeaderScreen variant="following" title="Lucky Tovo" onBack={navigateBack}>
    {(scrolling) => (
      <List
        {...scrolling}
        testID="programme"
        style={styles.list}
        rows={rowsOf('Hadiah', 40)}
        keyExtractor={keyExtractor}
        renderRow={renderRow}
        header={<Image source={PICTURE} size={WP100} aspectRatio={20 / 11} />}
      />
    )}
  </FloatingHeaderScreen>
);

const TABS = {
  plain: [{ title: 'MISI HARIAN' }, { text: 'MISI SPESIAL' }],
  orange: [{ title: 'JOINED' }, { title: 'CREATED' }],
  card: HUB,
  strip: CATEGORIES,
  profile: [{ title: 'OVERVIEW' }, { title: 'POSTINGAN' }, { title: 'SCHEDULE', image: BADGE }, { title: 'RECENTLY PLAYED' }],
  search: [
    { title: 'PEOPLE', share: 0.85 },
    { title: 'ACTIVITY', share: 0.98 },
    { title: 'VIDEO', share: 0.72 },
    { title: 'PODCAST', share: 1 },
    { title: 'NEWS', share: 0.7 },
  ],
  header: [{ title: 'COMMUNITY' }, { title: 'CIRCLE' }],
} as const;

const bars = Object.entries(TABS) as [keyof typeof TABS, (typeof TABS)[keyof typeof TABS]][];

const Swiped = _enhancedNavigation(SwipedTabs);
const HubScreen = _enhancedNavigation(Hub);
const ProgrammeScreen = _enhancedNavigation(Programme);

export const tabPages: readonly KitPage[] = [
  { title: 'Tabs', bare: true, render: (screen) => <Swiped {...screen} /> },
  { title: 'Header that fades in', bare: true, render: (screen) => <HubScreen {...screen} /> },
  { title: 'Header that changes colour while scrolling', bare: true, render: (screen) => <ProgrammeScreen {...screen} /> },
  framedPage('Tab bars', () =>
    bars.map(([variant, routes]) => (
      <View key={variant} style={styles.bar}>
        <Text size="tiny" style={styles.title}>
          {variant}
        </Text>
        <WithState first={variant === 'search' ? -1 : 0}>
          {(activeIndex, onPress) => (
            <CustomTabBar variant={variant} routes={routes} activeIndex={activeIndex} onPress={onPress} />
          )}
        </WithState>
      </View>
    )),
  ),
  framedPage('Carousels', () => (
    <>
      <Samples title="bar, with autoplay every 3 s">
        <View style={styles.wide}>
          <Carousel
            items={rowsOf('Portal', 3)}
            keyExtractor={keyExtractor}
            renderItem={renderCover}
            itemWidth={WP90}
            gap={WP2}
            inset={WP4}
            dots="bar"
            dotsStyle={styles.dots}
            autoplay={3000}
          />
        </View>
      </Samples>
      <Samples title="red">
        <View style={styles.wide}>
          <Carousel
            items={rowsOf('Foto', 4)}
            keyExtractor={keyExtractor}
            renderItem={renderCover}
            itemWidth={WP100}
            dots="red"
            dotsStyle={styles.over}
          />
        </View>
      </Samples>
      <Samples title="white, centred, starts at the second item">
        <View style={[styles.wide, styles.dark]}>
          <Carousel
            items={rowsOf('Paket', 3)}
            keyExtractor={keyExtractor}
            renderItem={renderCover}
            itemWidth={WP80}
            gap={WP2}
            firstIndex={1}
            dots="white"
            dotsStyle={styles.dots}
          />
        </View>
      </Samples>
      <Samples title="blue">
        <View style={[styles.wide, styles.dark]}>
          <Carousel
            items={rowsOf('Sesi', 4)}
            keyExtractor={keyExtractor}
            renderItem={renderCover}
            itemWidth={WP80}
            gap={WP6}
            inset={WP6}
            dots="blue"
            dotsStyle={styles.dots}
          />
        </View>
      </Samples>
      <Samples title="without dots">
        <View style={styles.wide}>
          <Carousel
            items={rowsOf('Manfaat', 5)}
            keyExtractor={keyExtractor}
            renderItem={renderCover}
            itemWidth={WP55}
            gap={WP4}
            inset={WP4}
          />
        </View>
      </Samples>
    </>
  )),
];

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: WHITE },
  head: { padding: WP4, gap: WP4, overflow: 'hidden' },
  row: { padding: WP4, borderBottomWidth: 1, borderBottomColor: PALE_BLUE },
  cover: { height: WP20, borderRadius: 8, alignItems: 'center', justifyContent: 'center', backgroundColor: CLEAR_BLUE },
  overlap: { marginTop: -WP10 },
  bar: { paddingBottom: WP6, backgroundColor: PALE_GREY },
  title: { padding: WP2, color: ORANGE_BRIGHT },
  wide: { width: WP100, marginLeft: -WP4 },
  dark: { backgroundColor: DARK_INDIGO, paddingVertical: WP4 },
  dots: { marginTop: WP2 },
  over: { marginTop: -WP4 },
});
