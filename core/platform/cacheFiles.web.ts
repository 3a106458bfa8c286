const STORE = 'files';

/**
 * Runs a request on the IndexedDB database that replaces a phone's cache directory. The files aren't in local storage, so
 * clearing local storage doesn't delete them.
 */
function request<T>(mode: IDBTransactionMode, start: (store: IDBObjectStore) => IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const opening = window.indexedDB.open('velumo-cache', 1);
    opening.onupgradeneeded = () => opening.result.createObjectStore(STORE);
    opening.onerror = () => reject(opening.error);
    opening.onsuccess = () => {
      const database = opening.result;
      const transaction = database.transaction(STORE, mode);
      const started = start(transaction.objectStore(STORE));
      transaction.oncomplete = () => {
        database.close();
        resolve(started.result);
      };
      transaction.onabort = () => {
        database.close();
        reject(transaction.error);
      };
    };
  });
}

export async function readCacheFile(name: string): Promise<string | null> {
  const text: unknown = await request<unknown>('readonly', (store) => store.get(name));
  return typeof text === 'string' ? text : null;
}

export async function writeCacheFile(name: string, text: string): Promise<void> {
  await request('readwrite', (store) => store.put(text, name));
}

export async function removeCacheFile(name: string): Promise<void> {
  await request('readwrite', (store) => store.delete(name));
}

/** Does nothing, because browsers don't copy chosen files. */
export function deleteOldCopies(): void {}
