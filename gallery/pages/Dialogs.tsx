/*
 * Shows the kit's dialogs, its confirmations before leaving a screen, and its coachmarks. The
 * dialogs page keeps a single state value that names the open dialog, while the dialogs with a
 * trigger of their own are left out of that state. The form page and the confirmations page both
 * use `ConfirmLeave`: the form asks only when it has input, and the other page asks on every press
 * and prints the answer. Nothing is deleted, paid or sent here; the handlers close dialogs, show
 * text or go back.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { toast } from '@/core/platform/toast';
import { BLUE_DARK, REDDISH, WHITE } from '@/core/util/colors';
import { WP4, WP5 } from '@/core/util/sizes';
import {
  Button,
  Coachmark,
  CoachmarkV2,
  ConfirmationPopup,
  Container,
  DeletePost,
  Form,
  HeaderNormal,
  Icon,
  InputTextLight,
  Modal,
  ModalMessageTrigger,
  ModalMessageView,
  PremiumPopup,
  Text,
} from '@/ui';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { ActionPopup } from '@/ui/kit/dialogs/ActionPopup';
import { ConfirmModal } from '@/ui/kit/dialogs/ConfirmModal';
import { InfoDialog } from '@/ui/kit/dialogs/InfoDialog';
import { ConfirmLeave, UNSAVED_CHANGES } from '@/ui/kit/forms/ConfirmLeave';
import type { LeaveTemplate } from '@/ui/kit/forms/ConfirmLeave';
import type { ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { withTrigger } from '@/ui/kit/sheets/Modal';

import type { KitPage } from '../kitPage';
import { WithState } from '../WithState';

/**
 * The cast only gives the untyped result of `require` a type; it converts nothing at run time.
 */
const picture = require('@/assets/images/areYouSure.png') as number;
const star = require('@/assets/icons/icStarYellowLarge.png') as number;

/**
 * One name for each dialog that is controlled from outside. A new one needs a name here, a button
 * through `opens` and a comparison with `shown` at the dialog.
 */
type Shown = 'message' | 'cancelable' | 'action' | 'premium' | 'confirmation' | 'modal';

/**
 * Pressing the ActionPopup button sets `shown` to "action". Then only the comparison with "action"
 * is true, so that dialog becomes visible and the other five stay hidden. One value instead of six
 * flags means two of these dialogs can't be open together.
 */
const Dialogs = () => {
  // Undefined means that no dialog is open, which is also how the page starts.
  const [shown, setShown] = useState<Shown>();
  const hide = () => setShown(undefined);
  // A function that returns an element, not a component. It is called in place, so React keeps the
  // buttons across renders, whereas a component defined here would be a new type on every render.
  const opens = (name: Shown, text: string) => <ButtonV2 style={styles.button} text={text} onPress={() => setShown(name)} />;
  return (
    <>
      {opens('message', 'ModalMessageView')}
      {opens('cancelable', 'ModalMessageView, isCancel')}
      {opens('action', 'ActionPopup')}
      <ModalMessageTrigger
        title="Sorry"
        subtitle={'You’re not there yet..\nEarn more stars to claim this reward'}
        buttonPrimaryText="OK"
        triggerComponent={(toggle) => <ButtonV2 style={styles.button} text="ModalMessageTrigger" onPress={toggle} />}
      />
      <Modal
        unstyled
        position="center"
        animationIn="fadeIn"
        animationOut="fadeOut"
        renderModalContent={({ toggleModal }) => <DeletePost onConfirm={() => toggleModal()} onCancel={() => toggleModal()} />}
        modalStyle={styles.whole}
      >
        {withTrigger((open) => (
          <ButtonV2 style={styles.button} text="DeletePost" onPress={open} />
        ))}
      </Modal>
      {opens('premium', 'PremiumPopup')}
      {opens('confirmation', 'ConfirmationPopup')}
      {opens('modal', 'ConfirmModal')}
      <InfoDialog
        template={{ image: star, title: 'Materi', content: 'Apa yang akan kamu bagikan di sesi ini?', cta: 'Mengerti' }}
      >
        <View style={styles.info}>
          <Text>InfoDialog</Text>
          <Icon name="information-outline" type="MaterialCommunityIcons" />
        </View>
      </InfoDialog>

      <ModalMessageView
        isVisible={shown === 'message'}
        toggleModal={hide}
        title="Hapus konsep ini?"
        subtitle="Yang sudah kamu tulis tidak bisa dikembalikan."
        buttonPrimaryText="Hapus"
        buttonSecondaryText="Batal"
      />
      <ModalMessageView
        isCancel
        fullImage
        isVisible={shown === 'cancelable'}
        toggleModal={hide}
        image={picture}
        aspectRatio={2.027}
        title="Kamu dapat satu bintang"
        buttonPrimaryText="Lihat"
      />
      <ActionPopup
        visible={shown === 'action'}
        title="Pembayaran belum selesai"
        subtitle="Selesaikan pembayaranmu sebelum meninggalkan halaman ini."
        primary={{ text: 'Lanjutkan pembayaran', onPress: hide }}
        secondary={{ text: 'Nanti saja', onPress: hide }}
      />
      <PremiumPopup
        visible={shown === 'premium'}
        title="Opps...!"
        message="This episode is available for premium users."
        onPress={hide}
        onClose={hide}
      />
      <ConfirmationPopup
        visible={shown === 'confirmation'}
        title="Are you sure?"
        message="This can't be undone."
        onConfirm={hide}
        onCancel={hide}
      />
      <ConfirmModal
        isVisible={shown === 'modal'}
        template={{ title: 'Jadikan admin', content: 'Raka akan bisa mengubah nama dan anggota grup.', confirmLabel: 'Ya' }}
        onConfirm={hide}
        onCancel={hide}
      />
    </>
  );
};

/**
 * Shared by the form below and the list of confirmations, so a change of the text shows in both.
 */
const NEW_GROUP: LeaveTemplate = {
  variant: 'card',
  title: 'Buat Group Chat',
  text: 'Pembuatan group chat baru kamu belum selesai. Lanjutkan buat group chat?',
};

/** A form that asks for confirmation before the member leaves it with unsaved input. */
const StartedForm = ({ navigation }: { navigation: ScreenNavigation }) => (
  <Form<Record<string, unknown>, void> onSubmit={() => toast('Terkirim')}>
    {({ formData, onChange, onSubmit, isDirty }) => (
      <ConfirmLeave when={isDirty} template={NEW_GROUP} onLeave={() => navigation.goBack()}>
        {(leave) => (
          <Container
            scrollable
            scrollBackgroundColor={WHITE}
            scrollContentContainerStyle={styles.form}
            renderHeader={() => <HeaderNormal centered text="Grup baru" iconLeftOnPress={leave} />}
          >
            <InputTextLight
              bordered
              label="Nama grup"
              placeholder="Tuliskan nama grup"
              maxLength={160}
              value={typeof formData.name === 'string' ? formData.name : ''}
              onChangeText={onChange('name')}
            />
            <Button centered text="Buat" textColor={WHITE} backgroundColor={REDDISH} disable={!isDirty} onPress={onSubmit} />
          </Container>
        )}
      </ConfirmLeave>
    )}
  </Form>
);

/**
 * Each key has three uses: the button's label, the React key and the start of the message shown
 * after an answer. The last two templates name only a variant and bring no texts of their own.
 */
const QUESTIONS: Readonly<Record<string, LeaveTemplate>> = {
  'Perubahan belum tersimpan': UNSAVED_CHANGES,
  'Batalkan Perubahan?': {
    title: 'Batalkan Perubahan?',
    text: 'Informasi pendaftaran Audition belum dilakukan. \nBatalkan perubahan?',
    stay: 'Lanjutkan Ubah informasi',
    isLeaveFirst: true,
  },
  'Buat Group Chat': NEW_GROUP,
  'Discard Changes?': { variant: 'sheet' },
  'Unsaved changes': { variant: 'alert' },
};

/**
 * `when` is always true here, so every button leads to its question without a form behind it. All
 * buttons share one message, so a new answer replaces the last: staying after "Buat Group Chat"
 * shows "Buat Group Chat Tetap di sini", and leaving shows "Buat Group Chat Keluar". The page
 * itself stays open in both cases.
 */
const LeaveConfirmations = () => (
  <WithState first="">
    {(message, setMessage) => (
      <>
        {Object.entries(QUESTIONS).map(([text, template]) => (
          <ConfirmLeave
            key={text}
            when
            template={template}
            onCancel={() => setMessage(`${text} Tetap di sini`)}
            onLeave={() => setMessage(`${text} Keluar`)}
          >
            {(leave) => <ButtonV2 style={styles.button} text={text} onPress={leave} />}
          </ConfirmLeave>
        ))}
        <Text>{message}</Text>
      </>
    )}
  </WithState>
);

/**
 * The dark background reaches the edges of the page although the gallery pads its content by WP5.
 * The negative margin in `tour` cancels that padding, and an equal padding moves the coachmarks
 * back in: with a WP5 of 20, the background grows by 20 on each side and the content stays where
 * it was. If the gallery's padding changes, both values must follow.
 */
const Coachmarks = () => (
  <View style={styles.tour}>
    <Coachmark
      coachmark={{ title: 'Halo!', description: 'Ini tempat teman-teman musikmu.', actionText: 'Lanjut', image: star }}
    />
    <View style={styles.gap} />
    <CoachmarkV2
      coachmark={{
        isFirst: true,
        type: 'white',
        title: 'Selamat datang',
        description: 'Mau lihat-lihat dulu?',
        actionText: 'Mulai',
      }}
    />
    <View style={styles.gap} />
    <CoachmarkV2
      coachmark={{
        type: 'blue',
        arrowPosition: 'bottom-left',
        title: 'Profil',
        description: 'Karyamu ada di sini.',
        actionText: 'Mengerti',
      }}
    />
  </View>
);

/**
 * Only the form is bare, because it renders its own container and header. Its back arrow has to
 * call `leave` from `ConfirmLeave`; the gallery's own header would go back without asking. The
 * other pages return plain content and get the gallery's frame. `Dialogs` is returned as an
 * element, so its `useState` belongs to that component and not to the gallery's page.
 */
export const dialogPages: readonly KitPage[] = [
  { title: 'Dialogs', render: () => <Dialogs /> },
  { title: 'Form with unsaved input', bare: true, render: ({ navigation }) => <StartedForm navigation={navigation} /> },
  { title: 'Confirmation before leaving', render: () => <LeaveConfirmations /> },
  { title: 'Coachmarks', render: () => <Coachmarks /> },
];

const styles = StyleSheet.create({
  button: { marginBottom: WP4, minHeight: 44 },
  info: { flexDirection: 'row', justifyContent: 'space-between' },
  form: { padding: WP5 },
  whole: { margin: 0 },
  tour: { margin: -WP5, padding: WP5, backgroundColor: BLUE_DARK },
  gap: { height: WP5 },
});
