import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import { toast } from '@/core/platform/toast';
import { setClearBlueMessage } from '@/core/store/messagebar';
import type { RootState } from '@/core/store/rootReducer';
import { ORANGE_BRIGHT } from '@/core/util/colors';
import { WP4 } from '@/core/util/sizes';
import { Menu, MenuOptions, Modal, Text } from '@/ui';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { FEEDBACK_ROW, featureMenu } from '@/ui/kit/menus/featureMenu';
import { PopupMenu } from '@/ui/kit/menus/PopupMenu';
import { MessageBar } from '@/ui/kit/screen/MessageBar';
import { withTrigger } from '@/ui/kit/sheets/Modal';
import { OptionRow } from '@/ui/unused/OptionRow';

import { framedPage } from '../framedPage';
import type { KitPage } from '../kitPage';

const wait = () => new Promise<void>((resolve) => setTimeout(resolve, 1500));

const learnMenu = featureMenu([FEEDBACK_ROW]);

const userOf = ({ auth }: RootState) => ({ userData: auth.user });
const MemberMenu = connect(userOf)(PopupMenu);

const Menus = () => (
  <>
    <MenuOptions
      triggerComponent={(toggle) => <ButtonV2 style={styles.button} text="MenuOptions" onPress={toggle} />}
      closableAction={() => toast('Ditutup')}
      options={[
        { title: 'Bagikan', iconName: 'share-variant', onPress: () => toast('Bagikan') },
        { title: 'Simpan (sebentar)', iconName: 'download', withBorder: true, onPress: wait },
        { title: 'Suka', iconName: 'heart-outline', not_close: true, onPress: () => toast('Suka') },
        { type: 'separator' },
        { title: 'Hapus', iconName: 'delete-outline', validation: false },
        { title: 'Premium', iconName: 'star', titleColor: ORANGE_BRIGHT, isPremiumMenu: true },
      ]}
    />
    <Menu
      triggerComponent={(toggle) => <ButtonV2 style={styles.button} text="Menu" onPress={toggle} />}
      options={[
        { name: 'Select from library', iconName: 'photo-library', onPress: () => toast('Library') },
        { name: 'Take a picture', iconName: 'photo-camera', onPress: () => toast('Camera') },
      ]}
    />
    <Modal
      renderModalContent={({ toggleModal }) => (
        <MemberMenu menuOptions={learnMenu} onClose={() => toggleModal()} navigateTo={(route) => toast(route)} />
      )}
    >
      {withTrigger((toggle) => (
        <ButtonV2 style={styles.button} text="PopupMenu" onPress={toggle} />
      ))}
    </Modal>
    <Modal
      renderModalContent={({ toggleModal }) => (
        <>
          <OptionRow label="Choose from Library" onPress={() => toggleModal()} />
          <OptionRow label="Take Photo" onPress={() => toggleModal()} />
          <OptionRow type="separator" />
          <OptionRow label="Tutup" onPress={() => toggleModal()} />
        </>
      )}
    >
      {withTrigger((toggle) => (
        <ButtonV2 style={styles.button} text="OptionRow" onPress={toggle} />
      ))}
    </Modal>
  </>
);

const Bar = connect(null, { showMessage: setClearBlueMessage })(({ showMessage }: { showMessage: (text: string) => void }) => (
  <View style={styles.body}>
    <MessageBar />
    <View style={styles.content}>
      <ButtonV2 style={styles.button} text="Simpan" onPress={() => showMessage('Lagu berhasil ditambahkan')} />
      <ButtonV2 style={styles.button} text="Simpan yang lain" onPress={() => showMessage('Video berhasil ditambahkan')} />
      <Text>Baris biru hilang setelah enam detik, atau dengan satu ketukan.</Text>
    </View>
  </View>
));

export const menuPages: readonly KitPage[] = [
  { title: 'Menus', render: () => <Menus /> },
  framedPage('Message bar', () => <Bar />, false),
];

const styles = StyleSheet.create({
  button: { marginBottom: WP4, minHeight: 44 },
  body: { flex: 1 },
  content: { padding: WP4, paddingTop: 80 },
});
