import type { CancelToken } from '@/core/api/clientHttp';
import type { ApiResponse, CallOptions } from '@/core/api/endpoint';
import { createDebouncedSearch } from '@/core/services/loading/debouncedSearch';
import { isFields, readList } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

export type SuggestionItem = Fields;

/**
 * An endpoint that returns suggestions. The parameter for the typed text has a different name in each endpoint, for example
 * `full_name`. If this were a normal function type, TypeScript would reject these endpoints. So this is the type of a method,
 * because TypeScript checks the parameters of methods less strictly.
 */
export type SuggestionSource = {
  run(query: Record<string, string | number>, options?: CallOptions): Promise<ApiResponse<unknown>>;
}['run'];

interface SuggestionRequest {
  source: SuggestionSource;
  /** Name of the query parameter that contains the typed text. */
  key: string;
  /** The typed text. It is sent without changes, even if it is empty. */
  text: string;
  idUser?: Id;
  limit?: number;
}

export interface Suggestions {
  /** The typed text that the suggestions belong to. */
  text: string;
  suggestions: readonly SuggestionItem[];
  /** The member's recent searches. */
  recent: readonly SuggestionItem[];
}

const LIMIT = 6;
const NO_SUGGESTIONS: readonly SuggestionItem[] = [];

const readItems = (value: unknown): readonly SuggestionItem[] =>
  Array.isArray(value) ? readList(value, (item) => (isFields(item) ? item : {})) : NO_SUGGESTIONS;

async function send(
  { source, key, text, idUser, limit = LIMIT }: SuggestionRequest,
  cancelToken: CancelToken,
): Promise<Suggestions> {
  const query = { [key]: text, ...(idUser ? { id_user: idUser } : {}), limit, start: 0 };
  const { data } = await source(query, { cancelToken });
  return { text, suggestions: readItems(data.result), recent: readItems(data.recentlySearch) };
}

/**
 * Loads suggestions while the member types. `onResponse` receives `undefined` if there was no response. Without `delayMs`,
 * every change of the text sends a request.
 */
export const suggestionQuery = (onResponse: (response: Suggestions | undefined) => void, delayMs?: number) =>
  createDebouncedSearch<SuggestionRequest, Suggestions>({ send, onResponse, delayMs });
