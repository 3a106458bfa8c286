import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ArtistSocialLink } from '@/core/services/routes/artistPage';
import { GUN_METAL, ORANGE_BRIGHT_DARK, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP2, WP3, WP4, WP5, WP90 } from '@/core/util/sizes';
import { BrandButton } from '@/ui/kit/buttons/BrandButton';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Sheet } from '@/ui/kit/sheets/Sheet';
import { Text } from '@/ui/kit/texts/Text';
import { SelectionBar } from '@/ui/widgets/pickers/SelectionBar';

import { AddChip } from './AddChip';
import { FieldLabel } from './FieldLabel';
import { SocialLinkRow } from './SocialLinkRow';

type Platform = ArtistSocialLink['name'];

interface Props {
  socialMedia?: readonly ArtistSocialLink[];
  onChange: (socialMedia: readonly ArtistSocialLink[]) => void;
}

interface State {
  isOpen: boolean;
  entry: ArtistSocialLink;
}

/** `name` and `link` are examples. The empty fields show them as placeholders. */
const SOCIAL_PLATFORMS: readonly { key: Platform; text: string; nameLabel: string; name: string; link: string }[] = [
  { key: 'youtube', text: 'Youtube', nameLabel: 'Channel Name', name: 'Velumo', link: 'https://www.youtube.com/@velumo' },
  { key: 'instagram', text: 'Instagram', nameLabel: 'Username', name: 'velumo', link: 'https://www.instagram.com/velumo' },
  { key: 'twitter', text: 'Twitter', nameLabel: 'Username', name: 'velumo', link: 'https://twitter.com/velumo' },
  { key: 'facebook', text: 'Facebook', nameLabel: 'Facebook Page', name: 'Velumo', link: 'https://www.facebook.com/velumo' },
];

/** Edits the artist's social media links. There is at most one link for each platform. */
export class ArtistSocialMediaInput extends Component<Props, State> {
  state: State = { isOpen: false, entry: this._linkOf('youtube') };

  _links(): readonly ArtistSocialLink[] {
    return this.props.socialMedia ?? [];
  }

  /** Returns the link that was already entered for a platform, or an empty one. */
  _linkOf(name: Platform): ArtistSocialLink {
    return this._links().find((one) => one.name === name) ?? { name, username: '', link: '' };
  }

  _open = () => this.setState({ isOpen: true, entry: this._linkOf('youtube') });

  _close = () => this.setState({ isOpen: false });

  _change = (change: Partial<ArtistSocialLink>) => this.setState(({ entry }) => ({ entry: { ...entry, ...change } }));

  _isKnown(): boolean {
    return this._links().some(({ name }) => name === this.state.entry.name);
  }

  _save = () => {
    const { entry } = this.state;
    const links = this._links();
    this.props.onChange(this._isKnown() ? links.map((one) => (one.name === entry.name ? entry : one)) : [...links, entry]);
    this._close();
  };

  _remove = (index: number) => this.props.onChange(this._links().filter((_, other) => other !== index));

  _renderDialog() {
    const { isOpen, entry } = this.state;
    const platform = SOCIAL_PLATFORMS.find(({ key }) => key === entry.name) ?? SOCIAL_PLATFORMS[0];
    return (
      <Sheet
        isVisible={isOpen}
        position="center"
        motionIn="fade"
        panelStyle={styles.dialog}
        onBackdrop={this._close}
        onBack={this._close}
      >
        <View style={styles.head}>
          <Icon name="chevron-left" type="Entypo" size="large" color={SHIP_GREY} onPress={this._close} />
          <Text role="heading" weight={500} color={GUN_METAL}>
            Social Media
          </Text>
        </View>
        <FieldLabel text="Platform" />
        <SelectionBar
          options={SOCIAL_PLATFORMS}
          selectedValue={entry.name}
          onPress={(key) => {
            const chosen = SOCIAL_PLATFORMS.find((one) => one.key === key);
            if (chosen) this.setState({ entry: this._linkOf(chosen.key) });
          }}
          style={styles.platforms}
        />
        <InputTextLight
          bordered
          size="mini"
          autoCorrect={false}
          label={platform?.nameLabel}
          placeholder={`ex: ${platform?.name}`}
          value={entry.username}
          onChangeText={(username) => this._change({ username })}
        />
        <InputTextLight
          bordered
          size="mini"
          keyboardType="url"
          label="URL Link"
          placeholder={`ex: ${platform?.link}`}
          value={entry.link}
          onChangeText={(link) => this._change({ link })}
        />
        <View style={styles.save}>
          <BrandButton text={`${this._isKnown() ? 'UPDATE' : 'ADD'} SOCIAL MEDIA`} onPress={this._save} />
        </View>
      </Sheet>
    );
  }

  render() {
    const links = this._links();
    return (
      <View>
        <FieldLabel text="Social Media">
          {links.length > 0 && (
            <Touchable onPress={this._open}>
              <Text size="xmini" weight={500} color={ORANGE_BRIGHT_DARK}>
                Add more
              </Text>
            </Touchable>
          )}
        </FieldLabel>
        {links.length === 0 && (
          <Touchable onPress={this._open} style={styles.add}>
            <AddChip text="ADD" />
          </Touchable>
        )}
        {links.map((one, index) => (
          <SocialLinkRow key={one.name} {...one} onRemove={() => this._remove(index)} />
        ))}
        {this._renderDialog()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  add: { alignSelf: 'flex-start' },
  dialog: { width: WP90, alignSelf: 'center', padding: WP5, borderRadius: 12, backgroundColor: WHITE },
  head: { flexDirection: 'row', alignItems: 'center', gap: WP3, marginBottom: WP4 },
  platforms: { marginBottom: WP4 },
  save: { marginTop: WP2 },
});
