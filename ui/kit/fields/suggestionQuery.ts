import type { CancelToken } from '@/core/api/clientHttp';
import type { ApiResponse, CallOptions } from '@/core/api/endpoint';
import { createDebouncedSearch } from '@/core/services/loading/debouncedSearch';
import { isFields, readList } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

export type SuggestionItem = Fields;

/**
 * An endpoint of the pick lists. Each names its text field differently, and the field's name comes with the picker's
 * properties: a method's looser parameter check lets every one of them pass.
 */
export type SuggestionSource = {
  run(query: Record<string, string | number>, options?: CallOptions): Promise<ApiResponse<unknown>>;
}['run'];

interface SuggestionRequest {
  source: SuggestionSource;
  /** The name under which the typed text is sent. */
  key: string;
  /** Exactly as typed; an empty one is asked for too. */
  text: string;
  idUser?: Id;
  limit?: number;
}

export interface Suggestions {
  /** The text that they answer. */
  text: string;
  suggestions: readonly SuggestionItem[];
  /** What the member looked for lately. */
  recent: readonly SuggestionItem[];
}

const LIMIT = 6;
const NOTHING: readonly SuggestionItem[] = [];

const readItems = (value: unknown): readonly SuggestionItem[] =>
  Array.isArray(value) ? readList(value, (item) => (isFields(item) ? item : {})) : NOTHING;

async function send({ source, key, text, idUser, limit = LIMIT }: SuggestionRequest, cancelToken: CancelToken): Promise<Suggestions> {
  const query = { [key]: text, ...(idUser ? { id_user: idUser } : {}), limit, start: 0 };
  const { data } = await source(query, { cancelToken });
  return { text, suggestions: readItems(data.result), recent: readItems(data.recentlySearch) };
}

/** Asks the service for suggestions while the member types, with every key or after a pause. */
export const suggestionQuery = (onResponse: (response: Suggestions | undefined) => void, delayMs?: number) =>
  createDebouncedSearch<SuggestionRequest, Suggestions>({ send, onResponse, delayMs });
