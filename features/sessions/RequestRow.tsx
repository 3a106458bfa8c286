import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { PALE_BLUE, PALE_GREY, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP2 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';

interface Props {
  isRequested: boolean;
  isRequesting: boolean;
  onRequest: () => void;
  /** `undefined` if the session has no recording. */
  onListen?: () => void;
}

/** Two buttons for a past session. The first one asks Velumo to repeat the session, the second one plays its recording. */
export const RequestRow = ({ isRequested, isRequesting, onRequest, onListen }: Props) => (
  <View style={styles.row}>
    <ButtonV2
      text={isRequesting ? '' : 'Request sesi ini'}
      accessibilityLabel={isRequesting ? 'Mengirim request' : 'Request sesi ini'}
      icon={isRequesting ? undefined : isRequested ? 'check' : 'history'}
      iconColor={SHIP_GREY}
      textColor={SHIP_GREY}
      borderColor={PALE_BLUE}
      disabled={isRequested || isRequesting}
      onPress={onRequest}
      style={[styles.button, isRequested && styles.requested]}
    >
      {isRequesting && <ActivityIndicator size="small" color={REDDISH} />}
    </ButtonV2>
    {onListen && (
      <ButtonV2
        text="Mainkan podcast"
        icon="play"
        iconColor={WHITE}
        textColor={WHITE}
        color={REDDISH}
        onPress={onListen}
        style={styles.button}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: WP2 },
  button: { flex: 1, height: 46, paddingVertical: 0, borderRadius: 9 },
  requested: { backgroundColor: PALE_GREY },
});
