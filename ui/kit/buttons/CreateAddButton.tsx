import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { Picture } from '@/core/platform/picture';
import type { RouteName } from '@/core/services/routeParams';
import { BLUE_LIGHT, GREY, NO_COLOR, ORANGE_BRIGHT, WARM_PURPLE, WHITE } from '@/core/util/colors';
import { HP9, WP2, WP3, WP6 } from '@/core/util/sizes';

import { TOUCH_OPACITY } from '../layout/sharedStyles';
import { Icon } from '../pictures/Icon';
import { Image } from '../pictures/Image';
import { LinearGradient } from '../pictures/LinearGradient';
import { Text } from '../texts/Text';

import { Touchable } from './Touchable';

interface Row {
  title: string;
  route: RouteName;
  background: PictureSource;
  icon: PictureSource;
  aspectRatio: number;
  color: string;
  isPremium?: boolean;
}

const PREMIUM: PictureSource = require('@/assets/icons/badgePremium.png');

const ROWS: readonly Row[] = [
  {
    title: 'Create Collaboration',
    route: 'Collaboration',
    background: require('@/assets/images/bannerCollaboration.png'),
    icon: require('@/assets/icons/icCreateCollab.png'),
    aspectRatio: 12 / 11,
    color: BLUE_LIGHT,
  },
  {
    title: 'Create Submission',
    route: 'CreateSubmissionDetailForm',
    background: require('@/assets/images/bannerSubmission.png'),
    icon: require('@/assets/icons/icCreateSubmission.png'),
    aspectRatio: 0.96,
    color: ORANGE_BRIGHT,
  },
  {
    title: 'Create Artist Spotlight',
    route: 'PromoteBandScreen',
    background: require('@/assets/images/bannerArtist.png'),
    icon: require('@/assets/icons/icCreateArtist.png'),
    aspectRatio: 5 / 6,
    color: WARM_PURPLE,
    isPremium: true,
  },
];

interface Props {
  navigateTo?: (route: RouteName) => void;
  /**
   * Called when the member expands the shortcuts while the keyboard is open. The parent must close the keyboard and then set
   * `isKeyboardOpen` to false.
   */
  showButtonCreate?: () => void;
  isKeyboardOpen?: boolean;
  /** Always shows the shortcuts, without the line that expands and collapses them. */
  showButtonsOnly?: boolean;
  isShowButtons?: boolean;
}

interface State {
  isOpen: boolean;
}

/** Shortcuts for creating something other than a post, for example a collaboration. */
export class CreateAddButton extends Component<Props, State> {
  state: State = { isOpen: false };

  _onToggle = () => {
    const { isKeyboardOpen, showButtonCreate } = this.props;
    if (isKeyboardOpen) {
      this.setState({ isOpen: true });
      showButtonCreate?.();
    } else {
      this.setState(({ isOpen }) => ({ isOpen: !isOpen }));
    }
  };

  _renderRow = ({ title, route, background, icon, aspectRatio, color, isPremium }: Row) => (
    <Touchable key={route} opacity={TOUCH_OPACITY} onPress={() => this.props.navigateTo?.(route)} style={styles.row}>
      <Picture source={background} style={StyleSheet.absoluteFill} />
      <LinearGradient colors={[NO_COLOR, color]} start={{ x: 0, y: 0 }} end={{ x: 0.9, y: 1 }} radius={12} style={styles.content}>
        <View>
          <View style={styles.title}>
            <Text type="NeoSans" weight={500} size="mini" color={WHITE}>
              {title}
            </Text>
            {isPremium && <Image source={PREMIUM} size={WP6} style={styles.badge} />}
          </View>
          {isPremium && (
            <Text size="xtiny" color={WHITE}>
              for premium user
            </Text>
          )}
        </View>
        <Image source={icon} size={WP6} aspectRatio={aspectRatio} />
      </LinearGradient>
    </Touchable>
  );

  render() {
    const { isKeyboardOpen = false, showButtonsOnly = false, isShowButtons = false } = this.props;
    const isShown = (this.state.isOpen && !isKeyboardOpen) || isShowButtons || showButtonsOnly;
    return (
      <View style={styles.panel}>
        {!showButtonsOnly && (
          <Touchable opacity={TOUCH_OPACITY} onPress={this._onToggle} style={styles.toggle}>
            <Text size="xtiny">You can also post about:</Text>
            <Icon type="Ionicons" size="mini" color={GREY} centered name={isShown ? 'ios-arrow-up' : 'ios-arrow-down'} />
          </Touchable>
        )}
        {isShown && ROWS.map(this._renderRow)}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  panel: { paddingTop: WP3 },
  toggle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  row: { width: '100%', height: HP9, marginTop: WP3, borderRadius: 12, overflow: 'hidden' },
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: WP3,
  },
  title: { flexDirection: 'row', alignItems: 'center' },
  badge: { marginLeft: WP2 },
});
