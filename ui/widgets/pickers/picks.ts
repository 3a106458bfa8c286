import { isFields, readText } from '@/core/util/read';
import type { SuggestionItem } from '@/ui/kit/fields/suggestionQuery';

export interface ItemFields {
  /** Field of a suggestion that holds its text. */
  suggestionPathResult?: string;
  /** Field that holds its id. */
  suggestionPathValue?: string;
  /** Rewrites every text; the suggestion then keeps its text and its id only. */
  reformatFromApi?: (text: string) => string;
}

export interface PickRules {
  /** The caller's current value; picking it again clears it. */
  selected?: string | readonly string[] | null;
  asObject?: boolean;
  refreshOnSelect?: boolean;
  /** Empties the search field after each pick. With `asObject`, `refreshOnSelect` keeps what was typed. */
  clearsKeyword?: boolean;
}

const rebuilt = (text: unknown, item: SuggestionItem, fields: ItemFields): SuggestionItem => {
  const { suggestionPathResult = '', suggestionPathValue, reformatFromApi: reformat = String } = fields;
  return {
    [suggestionPathResult]: reformat(readText(text)),
    ...(suggestionPathValue ? { [suggestionPathValue]: item[suggestionPathValue] } : {}),
  };
};

export const suggestionOf = (item: SuggestionItem, fields: ItemFields): SuggestionItem =>
  fields.reformatFromApi ? rebuilt(item[fields.suggestionPathResult ?? ''], item, fields) : item;

/** What the member searched for lately comes under another name than the suggestions. */
export const recentOf = (item: SuggestionItem, fields: ItemFields): SuggestionItem => rebuilt(item.value, item, fields);

export const textOf = (item: SuggestionItem, { suggestionPathResult = '' }: ItemFields): string =>
  readText(item[suggestionPathResult]);

/** The text of a quick search or of a chosen value: a text, or a record that holds it under `key`. */
export const entryText = (entry: unknown, key = ''): string => readText(isFields(entry) ? entry[key] : entry);

export const isSelected = (text: string, { selected }: PickRules): boolean =>
  typeof selected === 'string' ? selected === text : (selected?.includes(text) ?? false);

/** What a pick hands back, and what the search field holds after it. */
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

/** Whether one of the suggestions reads exactly like the typed text. */
export const isOffered = (keyword: string, suggestions: readonly SuggestionItem[], key = ''): boolean =>
  suggestions.some((item) => {
    const text = item[key];
    return typeof text === 'string' && text.toLowerCase() === keyword.trim().toLowerCase();
  });
