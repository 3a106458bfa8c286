import { StyleSheet, View } from 'react-native';

import { GUN_METAL, SHIP_GREY, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { WP3, WP4, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

import { PROFILE_TYPE_OPTIONS } from './profileTypes';
import { RegisterStepLayout } from './RegisterStepLayout';
import { StepTitle } from './StepTitle';

export const ProfileTypeChoice = ({ onSelect }: { onSelect: (profileType: string) => void }) => (
  <RegisterStepLayout noHorizontalPadding>
    <View style={styles.page}>
      <StepTitle title="Kategori profile" subtitle="Buat profile yang sesuai dengan kebutuhanmu" />
      {PROFILE_TYPE_OPTIONS.map(({ key, header, subHeader, picture }) => (
        <Touchable key={key} style={styles.card} onPress={() => onSelect(key)}>
          <Image source={picture} size="medium" />
          <View style={styles.texts}>
            <Text size="mini" weight={500} color={GUN_METAL}>
              {header}
            </Text>
            <Text size="xmini" color={SHIP_GREY}>
              {subHeader}
            </Text>
          </View>
          <Icon centered type="Entypo" name="chevron-right" size="large" color={SHIP_GREY_CALM} />
        </Touchable>
      ))}
    </View>
  </RegisterStepLayout>
);

const styles = StyleSheet.create({
  page: { paddingHorizontal: WP6 },
  card: {
    ...SHADOW_STYLE.shadowThin,
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: WP3,
    padding: WP4,
    borderRadius: 5,
    backgroundColor: WHITE,
  },
  texts: { flex: 1, marginHorizontal: WP4 },
});
