import { TabActions } from '@react-navigation/native';
import type { NavigationAction } from '@react-navigation/native';
import { Component } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import { onKeyboard } from '@/core/platform/keyboard';
import { Picture } from '@/core/platform/picture';
import { logAmplitudeEvent } from '@/core/services/analytics';
import { NavigationService } from '@/core/services/navigationService';
import { playerDispatcher } from '@/core/store/player';
import type { RootState } from '@/core/store/rootReducer';
import { sharedSound } from '@/core/store/sharedSound';
import { SHIP_GREY_CALM, TOMATO, WHITE } from '@/core/util/colors';
import { WP100, WP15, WP18, WP205, WP208, WP5 } from '@/core/util/sizes';
import { isIos } from '@/core/util/system';

import { Touchable } from '../buttons/Touchable';
import { Text } from '../texts/Text';

const KEYBOARD_DELAY_MS = 750;

/** The tabs must have the same order as in `AppNavigator`, because their labels and icons are found by index. */
const TABS = [
  {
    label: 'Home',
    active: require('@/assets/icons/bottomNavbar/homeActive.png'),
    inactive: require('@/assets/icons/bottomNavbar/homeInactive.png'),
  },
  {
    label: 'Feed',
    active: require('@/assets/icons/bottomNavbar/timelineActive.png'),
    inactive: require('@/assets/icons/bottomNavbar/timelineInactive.png'),
  },
  {
    label: 'Notifications',
    active: require('@/assets/icons/bottomNavbar/notificationActive.png'),
    inactive: require('@/assets/icons/bottomNavbar/notificationInactive.png'),
    hasDot: true,
  },
  {
    label: 'Profile',
    active: require('@/assets/icons/bottomNavbar/profileActive.png'),
    inactive: require('@/assets/icons/bottomNavbar/profileInactive.png'),
  },
];

export interface TabOptions {
  /** False while the tab shows a full-screen route, which must not have a tab bar. */
  tabBarVisible?: boolean;
}

interface TabRoute {
  key: string;
  name: string;
}

/** The props that the tab navigator passes to the tab bar. It also passes others, but they aren't needed here. */
interface TabBarProps {
  state: { key: string; index: number; routes: readonly TabRoute[] };
  descriptors: Readonly<Record<string, { options: TabOptions & { title?: string } } | undefined>>;
  navigation: {
    emit: (event: { type: 'tabPress'; target: string; canPreventDefault: true }) => { defaultPrevented: boolean };
    dispatch: (action: NavigationAction) => void;
  };
  insets: { bottom: number };
}

interface StoreProps {
  showNotificationFlag: boolean;
  playerStop: () => void;
}

const openPostForm = () => NavigationService.push('FeedPostScreen');

class TabBar extends Component<TabBarProps & StoreProps, { isVisible: boolean }> {
  state = { isVisible: true };

  _unsubscribeKeyboard?: () => void;
  _visibilityTimer?: ReturnType<typeof setTimeout>;

  componentDidMount() {
    this._unsubscribeKeyboard = onKeyboard({ show: this.keyboardWillShow, hide: this.keyboardWillHide });
  }

  componentWillUnmount() {
    this._unsubscribeKeyboard?.();
    clearTimeout(this._visibilityTimer);
  }

  // On Android, hide the tab bar while the keyboard is open. Otherwise, the keyboard would push the tab bar up, over the text
  // field.
  keyboardWillShow = () => this._setVisibleSoon(isIos);

  keyboardWillHide = () => this._setVisibleSoon(true);

  _setVisibleSoon(isVisible: boolean) {
    clearTimeout(this._visibilityTimer);
    this._visibilityTimer = setTimeout(() => this.setState({ isVisible }), KEYBOARD_DELAY_MS);
  }

  _press(route: TabRoute) {
    const { navigation, state } = this.props;
    logAmplitudeEvent(route.name);
    this.props.playerStop();
    // On another tab, the controls of the playing song aren't visible. So stop the song.
    if (route.key !== state.routes[state.index]?.key) sharedSound.stopWhenHidden();
    const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
    if (!event.defaultPrevented) navigation.dispatch({ ...TabActions.jumpTo(route.name), target: state.key });
  }

  _renderTab(index: number) {
    const { state, showNotificationFlag } = this.props;
    const route = state.routes[index];
    const tab = TABS[index];
    if (!route || !tab) return null;
    const isActive = state.index === index;
    const isNew = tab.hasDot && showNotificationFlag;
    return (
      <Touchable
        key={route.key}
        // The first tap opens the tab, and the second one leads to its first screen.
        isRepeatable
        role="tab"
        selected={isActive}
        accessibilityLabel={isNew ? `${tab.label}, ada yang baru` : tab.label}
        onPress={() => this._press(route)}
        style={styles.tab}
      >
        <View>
          <Picture source={isActive ? tab.active : tab.inactive} fit="contain" style={styles.icon} />
          {isNew && <Picture source={require('@/assets/icons/v3/dotReddish.png')} fit="contain" style={styles.dot} />}
        </View>
        <Text
          numberOfLines={1}
          maxFontSizeMultiplier={1.1}
          fontFamily="CircularBook"
          color={isActive ? TOMATO : SHIP_GREY_CALM}
          style={styles.label}
        >
          {tab.label}
        </Text>
      </Touchable>
    );
  }

  render() {
    const { state, descriptors, insets } = this.props;
    const active = state.routes[state.index];
    if (active && descriptors[active.key]?.options.tabBarVisible === false) return null;
    // Leave space for the system's controls below the tab bar. Android's navigation buttons fill the whole bottom inset, but
    // the home indicator of iPhones only fills the lower half of the inset.
    const stripHeight = isIos ? insets.bottom / 2 : insets.bottom;
    if (!this.state.isVisible) return <View style={{ height: stripHeight }} />;
    // The tab bar must not be a child of the white strip below it, because Android doesn't send touches to elements outside
    // their parent.
    return (
      <>
        <View style={[styles.bar, { bottom: stripHeight }]} pointerEvents="box-none">
          <Picture source={require('@/assets/images/bottomNavbarCurved.png')} style={styles.background} />
          <View role="tablist" style={styles.row}>
            {this._renderTab(0)}
            {this._renderTab(1)}
            <View style={styles.gap} pointerEvents="none" />
            {this._renderTab(2)}
            {this._renderTab(3)}
          </View>
          <Touchable opacity={0.75} accessibilityLabel="Buat postingan" onPress={openPostForm} style={styles.compose}>
            <Picture source={require('@/assets/icons/bottomNavbar/plusCircleGradient.png')} fit="contain" style={styles.plus} />
          </Touchable>
        </View>
        {/* The strip is at least 1 unit high. Otherwise, a thin line of the content may be visible below the bar. */}
        <View style={[styles.strip, { height: Math.max(1, stripHeight) }]} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, width: WP100, height: WP18 },
  background: { position: 'absolute', left: 0, bottom: 0, width: WP100 + 1, height: WP18 },
  row: { flexDirection: 'row', width: WP100, height: WP18, paddingHorizontal: 3 },
  // The padding moves the icon and the label down. Don't move them by making the tab taller than the bar, because browsers
  // would then scroll the bar when the tab gets the focus.
  tab: { flex: 1, height: WP18, alignItems: 'center', justifyContent: 'center', paddingTop: 15.25 - 5 },
  gap: { flex: 1.28 },
  icon: { width: 24.75, height: 24.75 },
  dot: { position: 'absolute', top: 2, right: 2, width: WP205, height: WP205 },
  label: { fontSize: WP208 },
  compose: { position: 'absolute', left: WP100 / 2 - WP15 / 2 + 0.2475, bottom: WP5, zIndex: 999 },
  plus: { width: WP15, height: WP15 },
  strip: { width: '100%', backgroundColor: WHITE },
});

export const TabBarBottom = connect((state: RootState) => ({ showNotificationFlag: state.notification.showFlag }), {
  playerStop: playerDispatcher.playerStop,
})(TabBar);
