import { Component } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { NavigateToInternalBrowser } from '@/core/services/NavigateToInternalBrowser';
import type { AuthRoute, RouteName, RouteParams } from '@/core/services/routeParams';
import { ORANGE_BRIGHT_DARK, PINK_RED_DARK, WHITE, WHITE20 } from '@/core/util/colors';
import { HP2, WP30, WP4, WP5 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/Button';
import { Container } from '@/ui/kit/Container';
import { _enhancedNavigation } from '@/ui/kit/enhancedNavigation';
import { Icon } from '@/ui/kit/Icon';
import { Image } from '@/ui/kit/Image';
import type { EnhancedScreenProps, GetParam } from '@/ui/kit/screenProps';
import { Text } from '@/ui/kit/Text';

const SUCCESS = require('@/assets/icons/successWhite.png');

interface Props extends EnhancedScreenProps {
  title: string;
  message: string;
  buttonText: string;
  linking: string;
  toScreen: RouteName | '';
  toScreenParams: RouteParams[RouteName];
  toReset: AuthRoute | '';
  isBack: boolean;
  iconHeader: ReactElement | null;
}

/** The result of something, on a page of its own. */
class MessageScreen extends Component<Props> {
  _press = () => {
    const { linking, toScreen, toScreenParams, toReset, navigateTo, resetNavigation, navigateBack } = this.props;
    if (linking) NavigateToInternalBrowser({ url: linking });
    else if (toScreen) navigateTo(toScreen, toScreenParams);
    else if (toReset) resetNavigation(toReset);
    else navigateBack();
  };

  _renderHeader = () => {
    const { isBack, navigateBack } = this.props;
    return (
      <View style={styles.header}>
        {isBack ? <Icon name="left" size="massive" color={WHITE} onPress={navigateBack} /> : null}
      </View>
    );
  };

  render() {
    const { title, message, buttonText, iconHeader, isLoading } = this.props;
    return (
      <Container
        theme="light"
        colors={[ORANGE_BRIGHT_DARK, PINK_RED_DARK]}
        isLoading={isLoading}
        renderHeader={this._renderHeader}
      >
        <View style={styles.body}>
          {iconHeader ?? <Image source={SUCCESS} size={WP30} />}
          <Text centered role="heading" type="SansPro" size="extraMassive" weight={500} color={WHITE} style={styles.title}>
            {title}
          </Text>
          <Text centered color={WHITE} style={styles.message}>
            {message}
          </Text>
          <Button
            rounded
            centered
            shadow="none"
            text={buttonText}
            textColor={WHITE}
            backgroundColor={WHITE20}
            onPress={this._press}
          />
        </View>
      </Container>
    );
  }
}

const styles = StyleSheet.create({
  header: { minHeight: 44, padding: WP4 },
  body: { flex: 1, justifyContent: 'center', marginHorizontal: WP5 },
  title: { marginTop: HP2 },
  message: { marginVertical: HP2 },
});

export default _enhancedNavigation(
  MessageScreen,
  (getParam: GetParam<'MessageScreen'>) => ({
    title: getParam('title', ''),
    message: getParam('message', ''),
    buttonText: getParam('buttonText', 'Continue'),
    linking: getParam('linking', ''),
    toScreen: getParam('toScreen', ''),
    toScreenParams: getParam('toScreenParams', {}),
    toReset: getParam('toReset', ''),
    isBack: getParam('isBack', false),
    iconHeader: getParam('iconHeader', null),
  }),
  true,
);
