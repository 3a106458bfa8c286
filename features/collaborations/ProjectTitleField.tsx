import { InputTextLight } from '@/ui/kit/fields/InputTextLight';

interface Props {
  label?: string;
  value: string;
  onChangeText: (title: string) => void;
}

const MAX_TITLE_LENGTH = 70;

export const ProjectTitleField = ({ label, value, onChangeText }: Props) => (
  <InputTextLight
    bordered
    multiline
    noLineBreaks
    lineHeight={2}
    maxLine={3}
    size="mini"
    labelv2={label}
    autoCapitalize="sentences"
    placeholder="Tulis judul kolaborasimu"
    maxLength={MAX_TITLE_LENGTH}
    value={value}
    onChangeText={onChangeText}
  />
);
