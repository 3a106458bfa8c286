import { StyleSheet, View } from 'react-native';

import type { Journey } from '@/core/api/records/journey';
import { GUN_METAL, PALE_BLUE, REDDISH, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP12, WP3, WP4 } from '@/core/util/sizes';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

import { PortfolioWork, workId } from './PortfolioWork';

interface Props {
  /** The kind of works that the audition accepts: "song" or "visual". With any other value the member can't add works. */
  type?: string;
  works: readonly Journey[];
  onImport: () => void;
  onDelete: (work: Journey) => void;
}

const IMPORT = {
  song: {
    title: 'Impor Lagu',
    text: 'Lampirkan lagu dari profilemu',
    icon: <Image source={require('@/assets/images/explorePageAuditionSelect.png')} size={WP12} />,
  },
  visual: {
    title: 'Import Image/Artwork',
    text: 'Lampirkan artwork dari profilemu',
    icon: <Icon centered type="MaterialIcons" name="add-a-photo" size={WP12 / 2} color={REDDISH} />,
  },
};

const takesWorks = (type = ''): type is keyof typeof IMPORT => Object.hasOwn(IMPORT, type);

/** The works that the member has chosen for an audition, and a button that opens the picker. */
export const WorksField = ({ type, works, onImport, onDelete }: Props) => (
  <View style={styles.works}>
    {takesWorks(type) && (
      <Touchable isLarge onPress={onImport} style={[styles.card, styles.import]}>
        <View style={styles.icon}>{IMPORT[type].icon}</View>
        <View style={styles.texts}>
          <Text size="mini" weight={500} color={GUN_METAL}>
            {IMPORT[type].title}
          </Text>
          <Text size="xmini" color={SHIP_GREY}>
            {IMPORT[type].text}
          </Text>
        </View>
      </Touchable>
    )}
    {works.map((work) => (
      <View key={workId(work)} style={styles.card}>
        <PortfolioWork work={work} />
        <IconTextLink text="Delete" icon="delete-outline" color={SHIP_GREY} onPress={() => onDelete(work)} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  works: { gap: WP3, marginBottom: WP4 },
  card: { paddingHorizontal: WP3, borderWidth: 1, borderColor: PALE_BLUE, borderRadius: 9 },
  import: { flexDirection: 'row', alignItems: 'center', gap: WP3, paddingVertical: WP3 },
  icon: { width: WP12, height: WP12, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: WP1 },
});
