import { isAccepted, outcomeOf } from '@/core/api/envelope';
import type { ApiResult, Outcome } from '@/core/api/envelope';

/** What a screen has of its record; the kit's `LoadedView` takes it as it is. */
export interface LoadedRecord<R> {
  /** Missing until the first answer; a reload that fails leaves it. */
  record?: R;
  /** Why the last load brought none. "accepted" means that the service has no such record any more. */
  failure?: { readonly outcome: Outcome; readonly message?: string };
}

interface Options<R> {
  /** Usually one `sendRequest`. A result of `undefined` stands for a record that is gone. */
  load: () => Promise<ApiResult<R | undefined>>;
  onChange: (loaded: LoadedRecord<R>) => void;
  /** For what else a new record changes; `requestedAt` is when its request began. */
  onRecord?: (record: R, requestedAt: number) => void;
  /** What is known of it already: it shows until the first answer. */
  initialRecord?: R;
}

class RecordLoader<R> {
  loaded: LoadedRecord<R>;
  _options: Options<R>;
  /** Counts the loads: only the latest one's answer is taken. */
  _requestId = 0;

  constructor(options: Options<R>) {
    this._options = options;
    this.loaded = options.initialRecord === undefined ? {} : { record: options.initialRecord };
  }

  /** For the first time or again; what is shown stays until the answer has come. False when there was none to take. */
  load = async (): Promise<boolean> => {
    this._requestId += 1;
    const requestId = this._requestId;
    const requestedAt = Date.now();
    if (this.loaded.failure) this._show({ record: this.loaded.record });
    const response = await this._options.load();
    if (requestId !== this._requestId) return true;
    const record = isAccepted(response) ? response.result : undefined;
    if (record === undefined) {
      this._show({ ...this.loaded, failure: { outcome: outcomeOf(response), message: response.message } });
      return false;
    }
    this._show({ record });
    this._options.onRecord?.(record, requestedAt);
    return true;
  };

  /** The same for another record: the former one goes at once. */
  reset = (): Promise<boolean> => {
    this._show({});
    return this.load();
  };

  /** What the member changed in it. */
  update = (change: (record: R) => R): void => {
    if (this.loaded.record !== undefined) this._show({ ...this.loaded, record: change(this.loaded.record) });
  };

  _show(loaded: LoadedRecord<R>) {
    this.loaded = loaded;
    this._options.onChange(loaded);
  }
}

export type { RecordLoader };

/** Loads the one record that a screen is about: the latest answer wins, and each failure is told from the others. */
export const createRecordLoader = <R>(options: Options<R>): RecordLoader<R> => new RecordLoader(options);
