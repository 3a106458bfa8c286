type Listener = (...given: unknown[]) => void;

/** The base class of all Expo modules and objects, as in expo-modules-core/common/cpp. */
export class Emitter {
  readonly _listeners = new Map<string, Listener[]>();

  addListener(event: string, listener: Listener) {
    this._listeners.set(event, [...(this._listeners.get(event) ?? []), listener]);
    return { remove: () => this.removeListener(event, listener) };
  }
  removeListener(event: string, listener: Listener): void {
    this._listeners.set(
      event,
      (this._listeners.get(event) ?? []).filter((one) => one !== listener),
    );
  }
  removeAllListeners(event: string): void {
    this._listeners.delete(event);
  }
  emit(event: string, ...given: unknown[]): void {
    for (const listener of this._listeners.get(event) ?? []) listener(...given);
  }
}

let objects = 0;

/** An object that exists both in JavaScript and in native code. */
export class SharedObject extends Emitter {
  isReleased = false;
  readonly __expo_shared_object_id__ = (objects += 1);

  release(): void {
    this.isReleased = true;
  }
}

export class SharedRef extends SharedObject {}
