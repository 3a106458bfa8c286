import { StyleSheet, View } from 'react-native';

import { openMembership } from '@/core/services/openMembership';
import { RED_GOOGLE, SHIP_GREY } from '@/core/util/colors';
import { WP1 } from '@/core/util/sizes';
import { isAndroid } from '@/core/util/system';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  /** The member's subscription package in lower case, e.g. "free". */
  accountType: string;
  navigateTo: NavigateTo;
}

const MAX_SONGS: Readonly<Record<string, number | undefined>> = { free: 3, basic: 6, pro: 9, maestro: 9 };

/**
 * Tells the member how many songs the package allows, and links to the offer of larger packages. On iOS, this notice isn't
 * shown, because Apple doesn't allow it.
 */
export function UploadLimit({ accountType, navigateTo }: Props) {
  const maxSongs = MAX_SONGS[accountType];
  if (!isAndroid || !maxSongs) return null;
  const hasLargerPackage = accountType === 'free' || accountType === 'basic';
  return (
    <View style={styles.notice}>
      <Text centered size="xmini" color={SHIP_GREY}>
        {`Kamu bisa upload maksimal ${maxSongs} lagu.`}
        {accountType === 'free' && ' Upgrade ke Premium untuk upload lebih banyak lagu.'}
      </Text>
      {hasLargerPackage && (
        <Touchable onPress={() => openMembership(navigateTo, 'uploadfile')}>
          <Text centered size="xmini" weight={500} color={RED_GOOGLE}>
            Lihat & Daftar Paket Premium
          </Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ notice: { gap: WP1, alignItems: 'center' } });
