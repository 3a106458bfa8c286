import type { ComponentProps } from 'react';

import { SearchBar } from '@/ui/kit/fields/SearchBar';

import type { PickerSheet } from './SuggestionPicker';

interface Props extends Pick<ComponentProps<typeof SearchBar>, 'variant' | 'onFocus' | 'innerRef' | 'style'> {
  sheet: PickerSheet;
}

/** The search field of a picker's sheet. */
export const SearchField = ({ sheet: { keyword, setKeyword, clear, options }, ...field }: Props) => (
  <SearchBar
    {...field}
    value={keyword}
    onChangeText={setKeyword}
    onClear={clear}
    placeholder={options.placeholder}
    accessibilityLabel={options.placeholder || options.header}
  />
);
