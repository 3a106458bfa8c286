import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { toast } from '@/core/platform/toast';
import { HP50, HP80, WP4, WP5 } from '@/core/util/sizes';
import { BackModal, BottomSheet, Button, Modal, ModalV2, Text } from '@/ui';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import type { BottomSheetHandle } from '@/ui/kit/sheets/BottomSheet';
import { HurraySheet } from '@/ui/kit/sheets/HurraySheet';
import { withTrigger } from '@/ui/kit/sheets/Modal';
import { FreeTrialDialog } from '@/ui/widgets/FreeTrialDialog';

import type { KitPage } from '../kitPage';

interface Song {
  title: string;
}

const Sheets = () => {
  const bottomSheet = useRef<BottomSheetHandle>(null);
  const [isConfirmVisible, setConfirmVisible] = useState(false);
  return (
    <>
      <Modal<Song>
        onClose={() => toast('Ditutup')}
        renderModalContent={({ toggleModal, payload }) => (
          <View style={styles.content}>
            <Text size="large" weight={500}>
              {payload.title}
            </Text>
            <Text style={styles.text}>Ketuk di luar, geser ke bawah atau tekan tombol kembali untuk menutup.</Text>
            <Button centered velumo text="Mengerti" onPress={() => toggleModal()} />
          </View>
        )}
      >
        {({ toggleModal }, modal) => (
          <>
            <ButtonV2 style={styles.button} text="Modal" onPress={() => toggleModal({ title: 'Senja di Kemang' })} />
            {modal}
          </>
        )}
      </Modal>
      <Modal
        renderModalContent={() => (
          <ScrollView style={styles.long} testID="cities">
            {Array.from({ length: 60 }, (_empty, index) => (
              <Text key={index} style={styles.row}>{`Kota ${index + 1}`}</Text>
            ))}
          </ScrollView>
        )}
      >
        {withTrigger((toggle) => (
          <ButtonV2 style={styles.button} text="Modal, panjang" onPress={toggle} />
        ))}
      </Modal>
      <ModalV2
        renderModalContent={() => (
          <View style={styles.content}>
            <Text>Di sini setiap ketukan menutup.</Text>
          </View>
        )}
      >
        {withTrigger((toggle) => (
          <ButtonV2 style={styles.button} text="ModalV2" onPress={toggle} />
        ))}
      </ModalV2>
      <ButtonV2 style={styles.button} text="BottomSheet" onPress={() => bottomSheet.current?.snapTo(0)} />
      <ButtonV2 style={styles.button} text="BottomSheet, setengah" onPress={() => bottomSheet.current?.snapTo(1)} />
      <ButtonV2 style={styles.button} text="BackModal" onPress={() => setConfirmVisible(true)} />
      <BottomSheet
        innerRef={bottomSheet}
        snapPoints={[HP80, HP50, 0]}
        showPanel
        backdropClose
        borderRadius={12}
        onCloseEnd={() => toast('BottomSheet ditutup')}
        renderContent={({ closeBottomSheet }) => (
          <View style={styles.content}>
            <Text size="large" weight={500}>
              Urutkan
            </Text>
            <Text style={styles.text}>Geser ke bawah untuk ketinggian berikutnya.</Text>
            <ButtonV2 text="Selesai" onPress={closeBottomSheet} />
          </View>
        )}
      />
      <BackModal modalVisible={isConfirmVisible} dismiss={() => setConfirmVisible(false)} navigateBack={() => toast('Keluar')} />
    </>
  );
};

const Offers = () => {
  const [shown, setShown] = useState<'trial' | 'hurray'>();
  const hide = () => setShown(undefined);
  return (
    <>
      <ButtonV2 style={styles.button} text="FreeTrialDialog" onPress={() => setShown('trial')} />
      <ButtonV2 style={styles.button} text="HurraySheet" onPress={() => setShown('hurray')} />
      <FreeTrialDialog isVisible={shown === 'trial'} onClose={hide} onClaimed={() => toast('Artist Profile kamu aktif')} />
      <HurraySheet
        isVisible={shown === 'hurray'}
        text="Your Collaboration project will be reviewed by our team. You’re one step closer to find the right person!"
        onClose={hide}
        onDone={() => toast('Selesai')}
      />
    </>
  );
};

export const sheetPages: readonly KitPage[] = [
  { title: 'Sheets', render: () => <Sheets /> },
  { title: 'Offers and success messages', render: () => <Offers /> },
];

const styles = StyleSheet.create({
  button: { marginBottom: WP4, minHeight: 44 },
  content: { padding: WP5 },
  long: { height: HP50 },
  row: { padding: WP4 },
  text: { marginVertical: WP4 },
});
