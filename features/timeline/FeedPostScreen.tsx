import { Component } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { getPostDraft, removePostDraft, savePostDraft } from '@/core/storage/postDraft';
import type { PostDraft } from '@/core/store/publication';
import { GREY_PLACEHOLDER, GUN_METAL, PALE_BLUE, PALE_LIGHT_BLUE_TWO, PINK_RED, SHIP_GREY, WHITE } from '@/core/util/colors';
import { fileNameOf } from '@/core/util/fileNameOf';
import { WP1, WP2, WP3, WP4, WP5 } from '@/core/util/sizes';
import { isAndroid } from '@/core/util/system';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { AutoGrowTextInput } from '@/ui/kit/fields/AutoGrowTextInput';
import { ConfirmLeave } from '@/ui/kit/forms/ConfirmLeave';
import { HeaderAction } from '@/ui/kit/headers/HeaderAction';
import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';
import { MenuOptions } from '@/ui/kit/menus/MenuOptions';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { KeyboardAvoider } from '@/ui/kit/screen/KeyboardAvoider';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { Collapsible } from '@/ui/kit/texts/Collapsible';
import { Text } from '@/ui/kit/texts/Text';
import { choosePhoto } from '@/ui/widgets/photo/choosePhoto';
import type { PhotoSource, PhotoOptions } from '@/ui/widgets/photo/choosePhoto';

import { draftParams } from './draftParams';
import { PostImageGrid } from './PostImageGrid';

interface Props extends MemberOnlyScreenProps {
  /** The member's previous draft if it couldn't be published, otherwise an empty draft. */
  draft: PostDraft;
}

interface State extends PostDraft {
  viewOthers: boolean;
  /** True while a photo is being chosen. On iPhones, the picker closes before a photo has arrived from iCloud. */
  isPhotoLoading: boolean;
}

const MAX_POST_LENGTH = 500;
const MAX_PHOTOS = 3;
const PHOTO_OPTIONS: PhotoOptions = isAndroid ? { resize: [740, null] } : {};

const AUDIENCES = [
  {
    title: 'Community',
    subtitle: 'Dilihat & dibagikan oleh publik',
    image: require('@/assets/icons/shareToCommunity.png'),
  },
  {
    title: 'Circle',
    subtitle: 'Dilihat & dibagikan hanya oleh teman',
    image: require('@/assets/icons/shareToCircle.png'),
  },
] as const;

const UNFINISHED = {
  title: 'Buat Post',
  text: 'Post yang sedang kamu buat belum selesai. Lanjutkan membuat post?',
  hasStar: true,
};

/** The first step of creating a post: its text, its photos and its audience. */
class FeedPostScreen extends Component<Props, State> {
  state: State = { ...this.props.draft, viewOthers: false, isPhotoLoading: false };

  componentDidMount() {
    // If a post couldn't be published, a tap on the progress bar opens this form again with the post's text. Save the text as a
    // draft now, because the Redux store no longer contains the failed post.
    if (this.state.description) void savePostDraft(this.state);
    else void this._restoreDraft();
  }

  componentDidUpdate(_props: Props, { description, role }: State) {
    // Phones may end the app at any time. For example, Android often does so while the camera is open.
    if (description !== this.state.description || role !== this.state.role) void savePostDraft(this.state);
  }

  _leave = () => {
    void removePostDraft();
    this.props.navigateBack();
  };

  async _restoreDraft() {
    const draft = await getPostDraft();
    if (draft.description && !this.state.description) this.setState(draft);
  }

  _onTyping = (description: string) => this.setState({ description });

  async _choosePhoto(source: PhotoSource) {
    this.setState({ isPhotoLoading: true });
    const picture = await choosePhoto(source, PHOTO_OPTIONS);
    const photos = picture ? [{ uri: picture.uri, base64: picture.base64, fileName: fileNameOf(picture.uri) }] : [];
    this.setState(({ images }) => ({ images: [...photos, ...images], isPhotoLoading: false }));
  }

  _selectPhoto = () => void this._choosePhoto('library');

  _takePhoto = () => void this._choosePhoto('camera');

  _onDeleteImage = (index: number) => this.setState(({ images }) => ({ images: images.filter((_, other) => other !== index) }));

  _toggleOthers = () => this.setState(({ viewOthers }) => ({ viewOthers: !viewOthers }));

  _addCollaboration = () => {
    this.setState({ viewOthers: false });
    this.props.navigateTo('CollaborationForm');
  };

  _nextStep = () => {
    const { description, role, images, selectedIds } = this.state;
    this.props.navigateTo('FeedPostTopic', { description, role, images, selectedIds });
  };

  _renderHeader(leave: () => void) {
    const { description, isPhotoLoading } = this.state;
    const isComplete = description.length > 0 && description.length <= MAX_POST_LENGTH && !isPhotoLoading;
    return (
      <HeaderNormal
        centered
        text="Buat Post"
        iconLeftOnPress={leave}
        rightComponent={<HeaderAction text="Next" isEnabled={isComplete} onPress={this._nextStep} />}
      />
    );
  }

  _renderWriter() {
    const { profile_picture: picture, full_name: name } = this.props.userData;
    return (
      <View style={styles.writer}>
        <Avatar image={picture} size="small" />
        <View style={styles.beside}>
          <Text numberOfLines={1} size="mini" weight={500} color={GUN_METAL}>
            {name}
          </Text>
          <MenuOptions
            options={AUDIENCES.map((row) => ({
              ...row,
              imageSize: 'mini',
              onPress: () => this.setState({ role: row.title }),
            }))}
            triggerComponent={(toggleModal) => (
              <ButtonV2
                text={this.state.role}
                onPress={toggleModal}
                rightComponent={<Icon centered type="Entypo" name="chevron-down" size="mini" color={SHIP_GREY} />}
                style={styles.audience}
              />
            )}
          />
        </View>
      </View>
    );
  }

  _renderBar() {
    const { description, images, viewOthers, isPhotoLoading } = this.state;
    const isBlocked = isPhotoLoading || images.length >= MAX_PHOTOS;
    const photoColor = isBlocked ? PALE_LIGHT_BLUE_TWO : SHIP_GREY;
    return (
      <View style={styles.bar}>
        <Touchable onPress={this._toggleOthers} style={styles.others}>
          <Text size="mini" color={SHIP_GREY}>
            {'Lainnya '}
          </Text>
          <Icon centered type="Entypo" name={viewOthers ? 'chevron-down' : 'chevron-up'} size="small" color={SHIP_GREY} />
        </Touchable>
        <Text size="xmini" color={description.length > MAX_POST_LENGTH ? PINK_RED : GUN_METAL}>
          {`${description.length}/${MAX_POST_LENGTH}`}
        </Text>
        <Touchable disabled={isBlocked} accessibilityLabel="Pilih foto" onPress={this._selectPhoto}>
          <Icon type="MaterialIcons" name="image" size="huge" color={photoColor} />
        </Touchable>
        <Touchable disabled={isBlocked} accessibilityLabel="Ambil foto" onPress={this._takePhoto}>
          <Icon type="MaterialIcons" name="photo-camera" size="huge" color={photoColor} />
        </Touchable>
      </View>
    );
  }

  render() {
    const { description, images, viewOthers } = this.state;
    return (
      <KeyboardAvoider style={styles.screen}>
        <ConfirmLeave when template={UNFINISHED} onLeave={this._leave}>
          {(leave) => (
            <Container renderHeader={() => this._renderHeader(leave)} borderedHeader>
              <ScrollView keyboardShouldPersistTaps="handled" style={styles.screen} contentContainerStyle={styles.content}>
                {this._renderWriter()}
                <AutoGrowTextInput
                  autoFocus
                  autoCorrect={false}
                  spellCheck={false}
                  defaultHeight={60}
                  placeholder="Ada apa hari ini?"
                  placeholderTextColor={GREY_PLACEHOLDER}
                  value={description}
                  onChangeText={this._onTyping}
                  style={[styles.text, images.length > 0 && styles.abovePhotos]}
                />
                <PostImageGrid images={images.map(({ uri }) => uri)} onDelete={this._onDeleteImage} />
              </ScrollView>
              {this._renderBar()}
              <Collapsible isOpen={viewOthers}>
                <Touchable onPress={this._addCollaboration} style={styles.other}>
                  <Image source={require('@/assets/icons/icPlusCircleInactive.png')} size="mini" />
                  <View style={styles.beside}>
                    <Text size="mini" weight={500} color={GUN_METAL}>
                      Add Collaboration Project
                    </Text>
                    <Text size="xmini" color={SHIP_GREY}>
                      Buat Project untuk kolaborasikan talentamu dan ciptakan karya baru sekarang
                    </Text>
                  </View>
                </Touchable>
              </Collapsible>
            </Container>
          )}
        </ConfirmLeave>
      </KeyboardAvoider>
    );
  }
}

export default memberOnlyScreen<Props, ReturnType<typeof draftParams>>(FeedPostScreen, draftParams);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: WHITE },
  content: { flexGrow: 1, paddingVertical: WP4 },
  writer: { flexDirection: 'row', alignItems: 'center', gap: WP3, paddingHorizontal: WP5 },
  beside: { flex: 1, gap: WP1 },
  audience: { alignSelf: 'flex-start', paddingVertical: WP1, paddingHorizontal: WP2, gap: WP1 },
  // The text field fills the free space, so that a tap anywhere below the text focuses the field.
  text: { flexGrow: 1, flexShrink: 0, flexBasis: 'auto', marginHorizontal: WP5, marginVertical: WP4 },
  abovePhotos: { flexGrow: 0 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP5,
    paddingHorizontal: WP5,
    paddingVertical: WP3,
    borderTopWidth: 1,
    borderTopColor: PALE_BLUE,
  },
  others: { flexDirection: 'row', alignItems: 'center', marginRight: 'auto' },
  other: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP3,
    paddingHorizontal: WP5,
    paddingVertical: WP3,
    borderTopWidth: 1,
    borderTopColor: PALE_BLUE,
  },
});
