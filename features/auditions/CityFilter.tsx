import { StyleSheet } from 'react-native';

import { GUN_METAL, PALE_BLUE, PALE_GREY_TWO, REDDISH, RED_GOOGLE, SHIP_GREY, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { WP2, WP3, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';
import { List } from '@/ui/kit/lists/List';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Modal, withTrigger } from '@/ui/kit/sheets/Modal';
import { Text } from '@/ui/kit/texts/Text';
import { FullSheet, fullPanel } from '@/ui/widgets/pickers/FullSheet';
import { ListHeading } from '@/ui/widgets/pickers/ListHeading';

interface Props {
  city: string;
  cities: readonly string[];
  onChange: (city: string) => void;
}

const keyExtractor = (city: string) => city;

/** Shows the city whose events and auditions are listed. A tap opens the list of all cities. */
export const CityFilter = ({ city, cities, onChange }: Props) => (
  <Modal
    style={fullPanel}
    renderModalContent={({ toggleModal }) => (
      <FullSheet backgroundColor={WHITE}>
        <HeaderNormal centered shadow text="Filter Kota/Lokasi" iconLeftOnPress={() => toggleModal()} />
        <List
          disablePullToRefresh
          style={styles.cities}
          rows={cities}
          keyExtractor={keyExtractor}
          extraData={city}
          header={<ListHeading>Kota/Lokasi tersedia</ListHeading>}
          renderRow={(name) => (
            <Touchable
              selected={name === city}
              style={styles.city}
              onPress={() => {
                toggleModal();
                onChange(name);
              }}
            >
              <Text size="mini" weight={name === city ? 500 : 300} color={name === city ? REDDISH : SHIP_GREY}>
                {name}
              </Text>
            </Touchable>
          )}
        />
      </FullSheet>
    )}
  >
    {withTrigger((open) => (
      <Touchable style={styles.filter} onPress={open}>
        <Icon centered type="MaterialIcons" name="location-on" size="small" color={SHIP_GREY_CALM} />
        <Text numberOfLines={1} size="mini" color={GUN_METAL} style={styles.chosen}>
          {`Cari di: ${city}`}
        </Text>
        <Text size="mini" weight={400} color={RED_GOOGLE}>
          Edit
        </Text>
      </Touchable>
    ))}
  </Modal>
);

const styles = StyleSheet.create({
  filter: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP2,
    minHeight: 48,
    paddingHorizontal: WP4,
    borderBottomWidth: 1,
    borderBottomColor: PALE_BLUE,
    backgroundColor: WHITE,
  },
  chosen: { flex: 1 },
  cities: { flex: 1, backgroundColor: PALE_GREY_TWO },
  city: { minHeight: 48, justifyContent: 'center', paddingHorizontal: WP4, paddingVertical: WP3, backgroundColor: WHITE },
});
