import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { GREY80, GUN_METAL, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP2, WP3, WP5, WP85 } from '@/core/util/sizes';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Sheet } from '@/ui/kit/sheets/Sheet';
import { Text } from '@/ui/kit/texts/Text';

import type { MessageRun } from './rewardConstants';

interface RewardPopUpTemplate {
  image: PictureSource;
  closeColor?: string;
  title: string;
  /** The paragraph below the title, split into normal and bold parts. */
  content: readonly MessageRun[];
  cta?: string;
  /** Called when the button is pressed. The popup also closes. */
  onPress?: () => void;
}

interface State {
  isVisible: boolean;
  /**
   * The content of the popup. Keeps its value after the popup was closed, because the popup is still visible while it fades
   * out.
   */
  template?: RewardPopUpTemplate;
}

const PICTURE_RATIO = 37 / 23;
const HIDE_DELAY_MS = 500;

/** Shows the points or the prize that the member has won. A tap outside the popup doesn't close it. */
export class RewardPopUp extends PureComponent<object, State> {
  state: State = { isVisible: false };

  _show = (template: RewardPopUpTemplate) => this.setState({ isVisible: true, template });

  _hide = () => this.setState({ isVisible: false });

  _onPress = () => {
    this.state.template?.onPress?.();
    setTimeout(this._hide, HIDE_DELAY_MS);
  };

  _renderCard({ image, closeColor = WHITE, title, content, cta = 'Tutup' }: RewardPopUpTemplate) {
    return (
      <>
        <Image source={image} size={WP85} aspectRatio={PICTURE_RATIO} />
        <Icon
          centered
          name="close"
          type="MaterialCommunityIcons"
          size="large"
          color={closeColor}
          background="dark-circle"
          backgroundColor={GREY80}
          onPress={this._hide}
          style={styles.close}
        />
        <View style={styles.body}>
          <Text centered role="heading" size="large" weight={600} color={GUN_METAL}>
            {title}
          </Text>
          <Text centered size="mini" weight={300} color={SHIP_GREY} style={styles.content}>
            {content.map(({ style, text }, index) => (
              <Text key={index} size="mini" weight={style === 'bold' ? 500 : 300} color={SHIP_GREY}>
                {text}
              </Text>
            ))}
          </Text>
          <MainButton text={cta} onPress={this._onPress} />
        </View>
      </>
    );
  }

  render() {
    const { isVisible, template } = this.state;
    return (
      <Sheet isVisible={isVisible} position="center" motionIn="fade" dimming={0.75} panelStyle={styles.card}>
        {template && this._renderCard(template)}
      </Sheet>
    );
  }
}

const styles = StyleSheet.create({
  card: { width: WP85, alignSelf: 'center', borderRadius: 12, backgroundColor: WHITE, overflow: 'hidden' },
  close: { position: 'absolute', top: WP3, right: WP3 },
  body: { padding: WP5, gap: WP2 },
  content: { marginBottom: WP3 },
});
