import type { ApiResponse } from '@/core/api/endpoint';
import { isFields, readList } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

export type SuggestionItem = Fields;

/**
 * An endpoint of the pick lists. Each names its text field differently, and the field's name comes with the picker's
 * properties: a method's looser parameter check lets every one of them pass.
 */
export type SuggestionSource = {
  ask(query: Record<string, string | number>): Promise<ApiResponse<unknown>>;
}['ask'];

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

/**
 * Asks for suggestions while the member types. `onAnswer` gets the answer for the newest text only, and `undefined`
 * when none came: the list then stays as it is, but a spinner can end. With a delay, fast typing sends one request.
 */
export function suggestionQuery(onAnswer: (answer: Suggestions | undefined) => void, delay = 0) {
  let newest = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function send({ source, key, text, idUser, limit = LIMIT }: SuggestionRequest, own: number): Promise<void> {
    let answer: Suggestions | undefined;
    try {
      const { data } = await source({ [key]: text, ...(idUser ? { id_user: idUser } : {}), limit, start: 0 });
      answer = { text, suggestions: readItems(data.result), recent: readItems(data.recentlySearch) };
    } catch {
      // No answer: what was shown before is still the best there is.
    }
    if (own === newest) onAnswer(answer);
  }

  return {
    ask(request: SuggestionRequest): void {
      newest += 1;
      const own = newest;
      clearTimeout(timer);
      if (delay) timer = setTimeout(() => void send(request, own), delay);
      else void send(request, own);
    },
    /** Answers that are still on their way no longer count. */
    stop(): void {
      newest += 1;
      clearTimeout(timer);
    },
  };
}
