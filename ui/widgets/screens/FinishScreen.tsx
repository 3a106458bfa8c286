import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import type { FinishScreenParams } from '@/core/services/routes/widgetScreens';
import { BLACK, GREY, ORANGE_BRIGHT, WHITE } from '@/core/util/colors';
import { readFields } from '@/core/util/read';
import { HP2, HP4, WP10, WP100, WP4, WP6 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/buttons/Button';
import { Image } from '@/ui/kit/pictures/Image';
import { BackGuard } from '@/ui/kit/screen/BackGuard';
import { Container } from '@/ui/kit/screen/Container';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { GetParam, ScreenRoute } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

interface Props extends Omit<FinishScreenParams, 'buttonBottom' | 'buttonAction'> {
  buttonAction?: () => void;
  route: ScreenRoute;
}

const HURRAY: PictureSource = require('@/assets/images/hurray.png');

/** The last screen of a process with several steps. Shows a message after a success. */
class FinishScreen extends Component<Props> {
  _renderPicture() {
    const { image, imageAspectRatio, paddingHorizontal } = this.props;
    return (
      <View style={{ paddingHorizontal }}>
        <Image source={image} size={WP100 - 2 * paddingHorizontal} aspectRatio={imageAspectRatio} />
      </View>
    );
  }

  _renderTexts() {
    const { centered, message, title } = this.props;
    return (
      <View style={styles.texts}>
        <Text
          centered={centered}
          role="heading"
          type="NeoSans"
          size="extraMassive"
          weight={500}
          color={BLACK}
          style={[styles.title, centered && styles.centeredTitle]}
        >
          {title}
        </Text>
        <Text centered={centered} size="xmini" color={GREY} style={styles.message}>
          {message}
        </Text>
      </View>
    );
  }

  render() {
    const { buttonAction, buttonColor, buttonText, buttonTextColor, centered, route } = this.props;
    // `getParam` returns the default value if the parameter is false. So read the parameter directly.
    const isBar = readFields(route.params).buttonBottom !== false;
    return (
      <Container>
        {buttonAction && <BackGuard isSwipeEnabled onBack={buttonAction} />}
        <View style={styles.content}>
          {centered ? (
            <View>
              {this._renderPicture()}
              {this._renderTexts()}
            </View>
          ) : (
            <>
              {this._renderPicture()}
              {this._renderTexts()}
            </>
          )}
        </View>
        <View style={!isBar && styles.inset}>
          <Button
            centered
            marginless
            bottomButton={isBar}
            radius={isBar ? 0 : WP4}
            shadow="none"
            text={buttonText}
            textType="NeoSans"
            textSize="small"
            textWeight={500}
            textColor={buttonTextColor}
            backgroundColor={buttonColor}
            onPress={buttonAction}
          />
        </View>
      </Container>
    );
  }
}

const mapParams = (getParam: GetParam<'FinishScreen'>) => ({
  image: getParam('image', HURRAY),
  imageAspectRatio: getParam('imageAspectRatio', 1.7828947368421053),
  title: getParam('title', 'Hurray!'),
  message: getParam('message', 'Your did a great activities, we will record you as a good person in the world'),
  paddingHorizontal: getParam('paddingHorizontal', WP6),
  centered: getParam('centered', false),
  buttonText: getParam('buttonText', 'Back'),
  buttonTextColor: getParam('buttonTextColor', WHITE),
  buttonAction: getParam('buttonAction', undefined),
  buttonColor: getParam('buttonColor', ORANGE_BRIGHT),
});

export default _enhancedNavigation(FinishScreen, mapParams);

const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: 'space-evenly' },
  texts: { paddingHorizontal: WP10 },
  title: { marginVertical: HP2 },
  centeredTitle: { marginTop: HP4 },
  message: { marginBottom: HP2 },
  inset: { paddingHorizontal: WP4, paddingBottom: WP4 },
});
