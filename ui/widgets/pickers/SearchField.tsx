import type { ComponentProps } from 'react';

import { SearchBar } from '@/ui/kit/fields/SearchBar';

import type { PickerSheet } from './SuggestionPicker';

interface Props extends Pick<ComponentProps<typeof SearchBar>, 'look' | 'onFocus' | 'innerRef' | 'style'> {
  sheet: PickerSheet;
}

/** The search field of a picker's sheet. */
export const SearchField = ({ sheet: { keyword, type, clear, options }, ...field }: Props) => (
  <SearchBar
    {...field}
    value={keyword}
    onChangeText={type}
    onClear={clear}
    placeholder={options.placeholder}
    accessibilityLabel={options.placeholder || options.header}
  />
);
