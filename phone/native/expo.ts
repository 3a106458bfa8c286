import { randomUUID } from 'node:crypto';

import type { Os, System } from '../system';

import { databaseModule } from './database';
import { deviceModules } from './device';
import { readDefinitions } from './expoDefinitions';
import type { Definition, NativeFunction } from './expoDefinitions';
import { Emitter, SharedObject, SharedRef } from './expoObjects';
import { fetchModule } from './fetch';
import { fileModule } from './files';
import { notificationModules } from './notifications';
import { pictureModules } from './pictures';

class NativeModule extends Emitter {}

const definitions = new Map<Os, Map<string, Definition>>();
function definitionsFor(os: Os): Map<string, Definition> {
  const known = definitions.get(os) ?? readDefinitions(os);
  definitions.set(os, known);
  return known;
}

const isOptional = (type: string) => /\?$|=/.test(type);
/**
 * The parameter types of the native code (Kotlin and Swift), and the JavaScript type that each of them accepts. Parameters of
 * all other types accept any value.
 */
const JS_TYPES: Readonly<Record<string, string | undefined>> = {
  String: 'string',
  Bool: 'boolean',
  Boolean: 'boolean',
  Int: 'number',
  Long: 'number',
  Float: 'number',
  Double: 'number',
};

type Simulation = Readonly<Record<string, unknown>>;
type Method = (this: unknown, ...given: unknown[]) => unknown;
type Class = new (...given: never[]) => SharedObject;

/** A video player that sends the usual events, but shows nothing. */
const videoModule = (phone: System) => ({
  VideoPlayer: class extends SharedObject {
    _send(event: string, payload: object) {
      phone.later(() => this.emit(event, payload));
    }
    play() {
      this._send('sourceLoad', { duration: 190 });
      this._send('playingChange', { isPlaying: true });
      this._send('timeUpdate', { currentTime: 1 });
    }
    pause() {
      this._send('playingChange', { isPlaying: false });
    }
  },
});

/**
 * Installs Expo's native modules. Their names, functions and classes are read from the native source code
 * (`expoDefinitions.ts`). Their behaviour is simulated by the other files of this folder. If the app calls a function that
 * isn't simulated, the call throws and the test fails with the function's name.
 *
 * Returns a function that sends an event of a module to the app.
 */
export function installExpo(phone: System) {
  const offered = definitionsFor(phone.os);
  const simulated: Readonly<Record<string, Simulation | undefined>> = {
    ...deviceModules(phone),
    ...notificationModules(phone),
    ...pictureModules(phone),
    ExpoAudio: { AudioPlayer: phone.audio.AudioPlayer, setAudioModeAsync: phone.audio.setAudioModeAsync },
    ExpoFetchModule: fetchModule(phone),
    ExpoSQLite: databaseModule(phone.deviceStorage.databases),
    ExpoVideo: videoModule(phone),
    FileSystem: fileModule(phone.deviceStorage.folder),
  };

  const notSimulated = (what: string) => {
    phone.addProblem(`phone/ doesn't simulate ${what}`);
    return phone.createError('ERR_NOT_SIMULATED', what);
  };
  const refused = (code: string, message: string) => {
    phone.reportUnsupported(message);
    return phone.createError(code, message);
  };
  function check(path: string, wanted: readonly string[] | undefined, given: readonly unknown[]) {
    if (!wanted) return;
    const needed = wanted.findLastIndex((type) => !isOptional(type)) + 1;
    if (given.length < needed || given.length > wanted.length) {
      throw refused(
        'ERR_INVALID_ARGS_NUMBER',
        `${path} expects the parameters (${wanted.join(', ')}), but gets ${given.length} arguments`,
      );
    }
    given.forEach((value, index) => {
      const type = wanted[index]!;
      const kind = JS_TYPES[type.replace(/\?.*$/, '')];
      const isMissing = value === null || value === undefined;
      if (isMissing ? isOptional(type) : !kind || typeof value === kind) return;
      throw refused(
        'ERR_ARGUMENT_CAST',
        `${path} expects ${type} as argument ${index + 1}, but gets ${isMissing ? String(value) : typeof value}`,
      );
    });
  }

  /** Returns the simulated native function that the app calls. It checks its arguments like the real function. */
  function native(path: string, { isAsync, name, types }: NativeFunction, owner: Simulation | undefined) {
    const work = owner?.[name];
    return function (this: unknown, ...given: unknown[]) {
      const call = () => {
        if (this instanceof SharedObject && this.isReleased)
          throw refused('ERR_USING_RELEASED_SHARED_OBJECT', `${path} fails, because the app has already released the object`);
        check(path, types, given);
        if (typeof work !== 'function') throw notSimulated(path);
        return (work as Method).apply(this, given);
      };
      return isAsync ? phone.promise(call) : call();
    };
  }

  function nativeClass(path: string, { constructorTypes, functions }: Definition, Own: Class | undefined) {
    const NativeClass = class extends (Own ?? SharedObject) {
      constructor(...given: never[]) {
        check(`new ${path}`, constructorTypes, given);
        if (!Own) throw notSimulated(`new ${path}`);
        super(...given);
      }
    };
    const methods = functions.map((one) => [
      one.name,
      native(`${path}.${one.name}`, one, Own?.prototype as unknown as Simulation),
    ]);
    Object.assign(NativeClass.prototype, Object.fromEntries(methods));
    return NativeClass;
  }

  function expoModule(name: string) {
    const { classes, functions, views } = offered.get(name)!;
    const own = simulated[name];
    const values = Object.entries(own ?? {}).filter(([, value]) => typeof value !== 'function');
    const module = Object.assign(
      new NativeModule(),
      { __expo_module_name__: name, ViewPrototypes: {} },
      Object.fromEntries(values),
    );
    for (const one of functions) Object.assign(module, { [one.name]: native(`${name}.${one.name}`, one, own) });
    for (const one of classes)
      Object.assign(module, { [one.name]: nativeClass(`${name}.${one.name}`, one, own?.[one.name] as Class | undefined) });
    for (const view of views) {
      const prototype = Object.fromEntries(
        view.functions.map((one) => [one.name, native(`${name}.${one.name}`, one, undefined)]),
      );
      Object.assign(module.ViewPrototypes, { [name]: prototype, [`${name}_${view.name}`]: prototype });
    }
    return module;
  }
  const createdModules = new Map<string, NativeModule>();
  const moduleOf = (name: string) => {
    const module = createdModules.get(name) ?? expoModule(name);
    createdModules.set(name, module);
    return module;
  };
  const modules = {};
  for (const name of offered.keys()) Object.defineProperty(modules, name, { enumerable: true, get: () => moduleOf(name) });

  const getViewConfig = (module: string, name?: string) => {
    const view = offered.get(module)?.views.find((one) => !name || one.name === name);
    return (
      view && {
        validAttributes: Object.fromEntries(view.props.map((prop) => [prop, true])),
        directEventTypes: Object.fromEntries(
          view.events.map((event) => [event.replace(/^on/, 'top'), { registrationName: event }]),
        ),
      }
    );
  };
  Object.assign(phone.globals, {
    expo: {
      EventEmitter: Emitter,
      NativeModule,
      SharedObject,
      SharedRef,
      modules,
      getViewConfig,
      uuidv4: randomUUID,
      cacheDir: phone.deviceStorage.folder,
      documentsDir: phone.deviceStorage.folder,
    },
  });
  return (name: string, event: string, payload: unknown) => phone.later(() => moduleOf(name).emit(event, payload));
}
