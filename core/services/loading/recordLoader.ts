import { NO_LISTING } from '@/core/api/endpoint';
import { isAccepted, outcomeOf } from '@/core/api/envelope';
import type { ApiResult, Outcome } from '@/core/api/envelope';

/** The record that a screen shows, and the reason if the last load has failed. Pass both fields to the `LoadedView` component. */
export interface LoadedRecord<R> {
  /**
   * `undefined` until there is a record to show. If a reload fails, the existing record is kept. Only listings, for example live
   * sessions and projects, are removed if they were deleted on the service.
   */
  record?: R;
  /**
   * The reason why the last load has failed. If `outcome` is "accepted", the service has responded, but the record no longer
   * exists.
   */
  failure?: { readonly outcome: Outcome; readonly message?: string };
}

interface Options<R> {
  /** Usually calls `sendRequest`. A result of `undefined` means that the record no longer exists. */
  load: () => Promise<ApiResult<R | undefined>>;
  onChange: (loaded: LoadedRecord<R>) => void;
  /** Called with each loaded record, so that the caller can update other data. */
  onRecord?: (record: R) => void;
  /** The record to show until the first response. */
  initialRecord?: R;
}

class RecordLoader<R> {
  loaded: LoadedRecord<R>;
  _options: Options<R>;
  /** Responses to earlier requests are ignored. */
  _latestRequest?: Promise<unknown>;

  constructor(options: Options<R>) {
    this._options = options;
    this.loaded = options.initialRecord === undefined ? {} : { record: options.initialRecord };
  }

  /**
   * Loads the record, or loads it again. The existing record stays visible until the response arrives. Resolves with false if
   * the record couldn't be loaded.
   */
  load = async (): Promise<boolean> => {
    if (this.loaded.failure) this._show({ record: this.loaded.record });
    const request = this._options.load();
    this._latestRequest = request;
    const response = await request;
    if (request !== this._latestRequest) return true;
    const record = isAccepted(response) ? response.result : undefined;
    if (record === undefined) {
      const existing = response.message === NO_LISTING ? undefined : this.loaded;
      this._show({ ...existing, failure: { outcome: outcomeOf(response), message: response.message } });
      return false;
    }
    this._show({ record });
    this._options.onRecord?.(record);
    return true;
  };

  /** Like `load`, but removes the existing record immediately. Use this to show a different record. */
  reset = (): Promise<boolean> => {
    this._show({});
    return this.load();
  };

  /** Changes the loaded record without a request. Does nothing if no record is loaded. */
  update = (change: (record: R) => R): void => {
    if (this.loaded.record !== undefined) this._show({ ...this.loaded, record: change(this.loaded.record) });
  };

  _show(loaded: LoadedRecord<R>) {
    this.loaded = loaded;
    this._options.onChange(loaded);
  }
}

export type { RecordLoader };

/**
 * Returns an object that loads the record of a screen and passes it to `onChange`. If several requests overlap, only the
 * response to the latest one is used.
 */
export const createRecordLoader = <R>(options: Options<R>): RecordLoader<R> => new RecordLoader(options);
