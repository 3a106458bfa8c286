import { ModalMessageView } from '@/ui/kit/dialogs/ModalMessageView';

interface Props {
  isVisible: boolean;
  onStart: () => void;
}

/** Welcomes a member who opens the programme for startups for the first time. Only the button closes the dialog. */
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
