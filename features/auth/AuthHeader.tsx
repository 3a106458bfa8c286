import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';

import { authStyles } from './authStyles';

export const AuthHeader = ({ title, onBack }: { title: string; onBack: () => void }) => (
  <HeaderNormal centered shadow text={title} textSize="slight" wrapperStyle={authStyles.headerNormal} iconLeftOnPress={onBack} />
);
