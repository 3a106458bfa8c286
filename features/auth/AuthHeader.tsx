import { HeaderNormal } from '@/ui/kit/HeaderNormal';
import { authStyles } from '@/ui/widgets/authStyles';

/** The title of a sign-in screen, with the way back. */
export const AuthHeader = ({ title, onBack }: { title: string; onBack: () => void }) => (
  <HeaderNormal centered shadow text={title} textSize="slight" wrapperStyle={authStyles.headerNormal} iconLeftOnPress={onBack} />
);
