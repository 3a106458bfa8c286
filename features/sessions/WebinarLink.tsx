import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { copyText } from '@/core/platform/clipboard';
import { toast } from '@/core/platform/toast';
import { GREY_DISABLE, GUN_METAL, PALE_BLUE, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP2, WP20, WP3 } from '@/core/util/sizes';
import { isAndroid } from '@/core/util/system';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Text } from '@/ui/kit/texts/Text';

const MESSAGE_DURATION_MS = 2500;

/**
 * Shows the link to an online session. Render this only if the member has registered for the session. `url` is empty at
 * first, because the service adds the link shortly before the session starts.
 */
export class WebinarLink extends Component<{ url?: string }, { copied: boolean }> {
  state = { copied: false };

  _timer?: ReturnType<typeof setTimeout>;

  componentWillUnmount() {
    clearTimeout(this._timer);
  }

  _copySessionLink = async () => {
    const { url } = this.props;
    if (!url) return;
    await copyText(url);
    if (isAndroid) toast('Copied to clipboard');
    clearTimeout(this._timer);
    this._timer = setTimeout(() => this.setState({ copied: false }), MESSAGE_DURATION_MS);
    this.setState({ copied: true });
  };

  render() {
    const { url } = this.props;
    const { copied } = this.state;
    return (
      <View style={styles.block}>
        <Text weight={500} color={GUN_METAL}>
          Link Sesi Webinar
        </Text>
        <View style={styles.row}>
          <Touchable disabled={!url} onPress={this._copySessionLink} style={styles.field}>
            <Text numberOfLines={1} size="mini" color={url ? SHIP_GREY : GREY_DISABLE}>
              {url || 'Belum tersedia'}
            </Text>
          </Touchable>
          <ButtonV2
            text={copied ? 'Copied' : 'Copy'}
            textColor={WHITE}
            color={REDDISH}
            disabled={!url || copied}
            onPress={this._copySessionLink}
            style={styles.button}
          />
        </View>
        {!url && (
          <Text size="xmini" color={SHIP_GREY}>
            Tersedia 1 jam sebelum sesi dimulai
          </Text>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  block: { gap: WP2 },
  row: { flexDirection: 'row', gap: WP2 },
  field: {
    flex: 1,
    height: 46,
    justifyContent: 'center',
    paddingHorizontal: WP3,
    borderWidth: 1,
    borderColor: PALE_BLUE,
    borderRadius: 9,
  },
  button: { minWidth: WP20, height: 46, paddingVertical: 0, borderRadius: 9 },
});
