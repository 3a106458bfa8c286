import { REDDISH, SHIP_GREY, SHIP_GREY_CALM } from '@/core/util/colors';

import { IconTitleButton } from '../buttons/IconTitleButton';

interface Props {
  title: string;
  checked: boolean;
  titleColor?: string;
  onPress: () => void;
}

export const CheckboxRow = ({ title, checked, titleColor = SHIP_GREY, onPress }: Props) => (
  <IconTitleButton
    checked={checked}
    title={title}
    titleWeight={300}
    titleColor={titleColor}
    iconName={checked ? 'checkbox-marked' : 'checkbox-blank-outline'}
    iconSize="large"
    color={checked ? REDDISH : SHIP_GREY_CALM}
    onPress={onPress}
  />
);
