import { isFields, readText } from '@/core/util/read';
import type { SuggestionItem } from '@/ui/kit/fields/suggestionQuery';

export interface ItemFields {
  /** The name of the field that contains a suggestion's text. */
  suggestionPathResult?: string;
  /** The name of the field that contains a suggestion's id. */
  suggestionPathValue?: string;
  /** Changes the text of each suggestion, for example to title case. Removes all other fields except the suggestion's id. */
  reformatFromApi?: (text: string) => string;
}

export interface PickRules {
  /** The selected value, or an array of selected values. If this is a string, selecting the same value again clears it. */
  selected?: string | readonly string[] | null;
  /** If true, `onChange` receives the whole suggestion, not only its text. */
  asObject?: boolean;
  /**
   * By default, the search field shows the chosen text after a choice. If this is true, the field is cleared (without
   * `asObject`) or still shows the typed text (with `asObject`).
   */
  refreshOnSelect?: boolean;
  /** If true, every choice clears the search field, regardless of `asObject` and `refreshOnSelect`. */
  clearsKeyword?: boolean;
}

const rebuildItem = (text: unknown, item: SuggestionItem, fields: ItemFields): SuggestionItem => {
  const { suggestionPathResult = '', suggestionPathValue, reformatFromApi: reformat = String } = fields;
  return {
    [suggestionPathResult]: reformat(readText(text)),
    ...(suggestionPathValue ? { [suggestionPathValue]: item[suggestionPathValue] } : {}),
  };
};

export const suggestionOf = (item: SuggestionItem, fields: ItemFields): SuggestionItem =>
  fields.reformatFromApi ? rebuildItem(item[fields.suggestionPathResult ?? ''], item, fields) : item;

/** Converts a recent search to a suggestion. In recent searches, the text is in the field `value`. */
export const recentOf = (item: SuggestionItem, fields: ItemFields): SuggestionItem => rebuildItem(item.value, item, fields);

export const textOf = (item: SuggestionItem, { suggestionPathResult = '' }: ItemFields): string =>
  readText(item[suggestionPathResult]);

/**
 * Returns the text of a selected value or of a quick search (a value that the member can select without typing). If `entry`
 * is an object, `key` is the name of the field that contains the text.
 */
export const entryText = (entry: unknown, key = ''): string => readText(isFields(entry) ? entry[key] : entry);

export const isSelected = (text: string, { selected }: PickRules): boolean =>
  typeof selected === 'string' ? selected === text : (selected?.includes(text) ?? false);

/** Returns the value for `onChange` after a choice, and the new text of the search field. */
export function settlePick(
  item: SuggestionItem,
  text: string,
  keyword: string,
  { selected, asObject = false, refreshOnSelect = false, clearsKeyword = false }: PickRules,
): { value: SuggestionItem | string; keyword: string } {
  if (text === selected) return { value: asObject ? {} : '', keyword: '' };
  if (clearsKeyword) return { value: asObject ? item : text, keyword: '' };
  const refreshed = asObject ? keyword : '';
  return { value: asObject ? item : text, keyword: refreshOnSelect ? refreshed : text };
}

/** Returns true if the typed text is among the suggestions. Case and surrounding spaces make no difference. */
export const isOffered = (keyword: string, suggestions: readonly SuggestionItem[], key = ''): boolean =>
  suggestions.some((item) => {
    const text = item[key];
    return typeof text === 'string' && text.toLowerCase() === keyword.trim().toLowerCase();
  });
