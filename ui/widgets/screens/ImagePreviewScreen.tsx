import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { Picture } from '@/core/platform/picture';
import type { PreviewImage } from '@/core/services/routes/widgetScreens';
import { saveToCameraRoll } from '@/core/services/saveToCameraRoll';
import { BLACK, WHITE } from '@/core/util/colors';
import { formatDate } from '@/core/util/dateText';
import { readFields } from '@/core/util/read';
import { RetryListener } from '@/core/util/retrySignal';
import { WP1, WP20, WP4 } from '@/core/util/sizes';
import { Header } from '@/ui/kit/headers/Header';
import { MenuRow } from '@/ui/kit/menus/MenuRow';
import { Icon } from '@/ui/kit/pictures/Icon';
import { isEmptySource } from '@/ui/kit/pictures/isEmptySource';
import { Container } from '@/ui/kit/screen/Container';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps, GetParam, ScreenRoute } from '@/ui/kit/screen/screenProps';
import { Modal, withTrigger } from '@/ui/kit/sheets/Modal';
import { Loader } from '@/ui/kit/states/Loader';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';
import { Text } from '@/ui/kit/texts/Text';

import { Pager } from '../pictures/Pager';

interface Props extends EnhancedScreenProps {
  images: readonly PreviewImage[];
  closesBySwipe: boolean;
  route: ScreenRoute;
}

interface State {
  index: number;
  labelVisible: boolean;
  /**
   * Whether each picture has loaded. The keys are the indexes of the pictures. Undefined while a picture is loading, false
   * if it failed to load.
   */
  isLoaded: Readonly<Record<number, boolean | undefined>>;
}

const LABEL_DURATION_MS = 5000;

const NOT_FOUND = (
  <Text centered size="mini" weight={400} color={WHITE}>
    Images Not Found
  </Text>
);

class ImagePreviewScreen extends Component<Props, State> {
  state: State = { index: 0, labelVisible: true, isLoaded: {} };
  _timer: ReturnType<typeof setTimeout> | undefined;

  componentDidMount() {
    this._hideLabelLater();
  }

  componentWillUnmount() {
    clearTimeout(this._timer);
  }

  _hideLabelLater() {
    clearTimeout(this._timer);
    this._timer = setTimeout(() => this.setState({ labelVisible: false }), LABEL_DURATION_MS);
  }

  _toggleLabel = () => {
    this.setState(({ labelVisible }) => ({ labelVisible: !labelVisible }));
    this._hideLabelLater();
  };

  _onIndexChange = (index: number) => this.setState({ index });

  /**
   * Returns undefined if the URL is missing or points to a private network. The app doesn't load pictures from private
   * networks.
   */
  _urlOf = (page: number) => {
    const { url: uri } = this.props.images[page] ?? {};
    return isEmptySource({ uri }) ? undefined : uri;
  };

  _save = () => {
    const { index } = this.state;
    const url = this._urlOf(index);
    if (url) void saveToCameraRoll(url, this.props.images[index]?.fileName);
  };

  _nameOf = (page: number) => this.props.images[page]?.label || 'Foto';

  _setLoaded = (page: number, isLoaded?: boolean) =>
    this.setState((state) => ({ isLoaded: { ...state.isLoaded, [page]: isLoaded } }));

  _renderPage = (page: number) => {
    const uri = this._urlOf(page);
    if (!uri) return NOT_FOUND;
    // If the picture couldn't be loaded, don't render its component any more. A retry then renders a new component, which
    // loads the picture again.
    if (this.state.isLoaded[page] === false) return <RetryListener onRetry={() => this._setLoaded(page)} />;
    return (
      <Picture
        source={{ uri }}
        fit="contain"
        accessibilityLabel={this._nameOf(page)}
        onLoad={() => this._setLoaded(page, true)}
        onError={() => this._setLoaded(page, false)}
        style={styles.picture}
      />
    );
  };

  /** The pages of `Pager` can't receive touches. So the spinner and the retry button are rendered on top of the pages. */
  _renderProgress() {
    const { index, isLoaded } = this.state;
    if (!this._urlOf(index) || isLoaded[index]) return null;
    if (isLoaded[index] === undefined) {
      return (
        <View style={styles.loading}>
          <Loader isLoading />
        </View>
      );
    }
    return (
      <View style={styles.failed}>
        <LoadFailed small onRetry={() => this._setLoaded(index)} />
      </View>
    );
  }

  _renderOptions = () => (
    <Modal
      renderModalContent={({ toggleModal }) => (
        <MenuRow
          iconName="download"
          title="Save to phone"
          onPress={() => {
            toggleModal();
            this._save();
          }}
        />
      )}
    >
      {withTrigger((open) => (
        <Icon centered type="MaterialCommunityIcons" name="dots-vertical" size="huge" color={WHITE} onPress={open} />
      ))}
    </Modal>
  );

  _hasPictures = () => this.props.images.some((_image, page) => this._urlOf(page));

  /**
   * Returns whether the header shows the number of the current picture. The default of `withIndicator` is true. `getParam`
   * can't read this parameter, because it would also return the default if the parameter is false.
   */
  _hasIndicator = () =>
    this.props.images.length > 1 && this._hasPictures() && readFields(this.props.route.params).withIndicator !== false;

  _renderHeader = () => (
    <Header>
      <Icon centered name="close" size="huge" color={WHITE} onPress={this.props.navigateBack} />
      {this._hasIndicator() && <Text size="mini" color={WHITE}>{`${this.state.index + 1}/${this.props.images.length}`}</Text>}
      {this._hasPictures() ? this._renderOptions() : <View style={styles.balance} />}
    </Header>
  );

  _renderLabel() {
    const { label, timeStamp } = this.props.images[this.state.index] ?? {};
    const time = formatDate(timeStamp, 'HH:mm');
    if (!this.state.labelVisible || (!label && !time)) return null;
    return (
      <View style={styles.label}>
        {label ? (
          <Text color={WHITE} weight={400}>
            {label}
          </Text>
        ) : null}
        {time ? (
          <Text size="mini" color={WHITE} weight={200}>
            {time}
          </Text>
        ) : null}
      </View>
    );
  }

  render() {
    return (
      <Container theme="light" colors={[BLACK, BLACK]} renderHeader={this._renderHeader}>
        {this._hasPictures() ? (
          <Pager
            zoomable
            accessibilityLabel={this._nameOf(this.state.index)}
            count={this.props.images.length}
            index={this.state.index}
            onIndexChange={this._onIndexChange}
            onTap={this._toggleLabel}
            onPastStart={this.props.closesBySwipe ? this.props.navigateBack : undefined}
            renderPage={this._renderPage}
          />
        ) : (
          <View style={styles.empty}>{NOT_FOUND}</View>
        )}
        {this._renderProgress()}
        {this._renderLabel()}
      </Container>
    );
  }
}

const mapParams = (getParam: GetParam<'ImagePreviewScreen'>) => ({
  images: getParam('images', []),
  closesBySwipe: getParam('closesBySwipe', false),
});

export default _enhancedNavigation(ImagePreviewScreen, mapParams);

const styles = StyleSheet.create({
  // Phones only keep as many pixels of a picture as its frame can show. So the frame is twice as large and scaled down.
  // This keeps the picture sharp when the member zooms in.
  picture: { position: 'absolute', top: '-50%', left: '-50%', width: '200%', height: '200%', transform: [{ scale: 0.5 }] },
  loading: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  failed: {
    position: 'absolute',
    top: '45%',
    alignSelf: 'center',
    paddingHorizontal: WP4,
    borderRadius: 9,
    backgroundColor: WHITE,
  },
  balance: { width: WP4 },
  empty: { flex: 1, justifyContent: 'center' },
  // The dark background keeps the text readable on any picture.
  label: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    padding: WP4,
    marginBottom: WP20,
    gap: WP1,
    backgroundColor: 'rgba(0, 0, 0, .6)',
    pointerEvents: 'none',
  },
});
