import { ModalMessageView } from '@/ui/kit/dialogs/ModalMessageView';

interface Props {
  isVisible: boolean;
  onStart: () => void;
}

/** Greets a member who opens the start-up programme for the first time. The button is the only way on. */
export const WelcomeFounders = ({ isVisible, onStart }: Props) => (
  <ModalMessageView
    isVisible={isVisible}
    toggleModal={onStart}
    image={require('@/assets/images/vlHorizontalPrimaryBrandmark.png')}
    imageSize={150}
    aspectRatio={62 / 13}
    title={'Welcome,\nFounders!'}
    titleSize="jumbo"
    subtitle={
      'Mari kembangkan kapasitas diri dan\njuga pengetahuan mengenai Startup\nagar kamu bisa berkontribusi secara\nnyata melalui aplikasi digital!'
    }
    buttonPrimaryText="Let’s start!"
  />
);
