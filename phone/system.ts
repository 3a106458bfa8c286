import { Buffer } from 'node:buffer';
import { randomUUID } from 'node:crypto';
import { mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import vm from 'node:vm';

import type { Node } from 'yoga-layout/load';

import { Layers } from './layers';
import { installExpo } from './native/expo';
import type { PickerChoice } from './native/pictures';
import { soundLibrary } from './native/sound';
import { installRuntime } from './runtime';
import { Screen } from './screen';
import type { Family } from './tree';

export type Os = 'android' | 'ios';

/** What stays on a phone when the app's process ends. */
export interface DeviceStorage {
  /** The address of the app's files. */
  folder: string;
  keyValues: Map<string, string>;
  databases: Map<string, number>;
}

export interface LaunchOptions {
  os: Os;
  /** The path of the app's code. */
  bundle: string;
  /** Where the local service answers. */
  service: string;
  newNode: () => Node;
  deviceStorage?: DeviceStorage;
  /** Has signed in on this phone before. */
  member?: string;
  /** What starts the app: a tapped notification, as the libraries' native sides write it, or a link to a path of the app. */
  tap?: object;
  link?: string;
  /** The phone lies on its side. */
  isLandscape?: boolean;
  /** Its key store takes nothing. */
  hasBrokenKeychain?: boolean;
  /** TalkBack or VoiceOver is on. */
  hasScreenReader?: boolean;
  /** A new version of the app's code, while it loads. */
  update?: Promise<unknown>;
}

/** What the app's engine has by itself, and what the app puts there. */
export interface AppGlobals {
  Date: DateConstructor;
  Error: ErrorConstructor;
  Promise: PromiseConstructor;
  ErrorUtils: { reportFatalError: (error: unknown) => void };
  RN$AppRegistry: { runApplication: (name: string, parameters: object, displayMode: number) => void };
  /** The bundle's modules have numbers. */
  __r: (module: number) => Record<string, unknown>;
}

const ROOT_TAG = 11;
/** What a song needs until it can be heard. */
const LOADING = 300;

/** Reading the app's code takes a second. */
const scripts = new Map<string, vm.Script>();
function codeOf(path: string): vm.Script {
  const script = scripts.get(path) ?? new vm.Script(readFileSync(path, 'utf8'), { filename: 'main.js' });
  scripts.set(path, script);
  return script;
}

function createDeviceStorage(): DeviceStorage {
  const folder = pathToFileURL(mkdtempSync(join(tmpdir(), 'velumo-phone-'))).href;
  return { folder: `${folder}/`, keyValues: new Map(), databases: new Map() };
}

/** The app's code in an engine, and around it what a phone's system does. */
export class System {
  readonly os: Os;
  readonly isAndroid: boolean;
  readonly deviceStorage: DeviceStorage;
  readonly globals: AppGlobals;
  readonly window: { width: number; height: number; scale: number };
  readonly insets: { top: number; right: number; bottom: number; left: number };
  readonly layers = new Layers((what) => this.reportUnsupported(what));
  readonly screen: Screen;
  readonly audio: ReturnType<typeof soundLibrary>;
  /** Gives the app an event, as native modules do. */
  readonly emit: (name: string, payload?: unknown) => void;
  readonly emitFrom: (module: string, event: string, payload: unknown) => void;
  /** To a path of the app, by the link service. */
  readonly openLink: (path: string) => void;
  readonly network: ReturnType<typeof installRuntime>['network'];
  /** What the member does in the system's own screens. */
  pickerChoice: PickerChoice = {};
  /** The colour of the clock, as the app has set it last. */
  clock = 'default';
  /** Another app or the lock screen is in front. */
  isInBackground = false;
  /** Everything that the app has asked for: `GET http://…`, "the camera opens". */
  readonly requestLog: string[] = [];
  /** Requests that wait for their answer. */
  readonly waiting = new Set<unknown>();
  /** What fails every test, with the screen that was opened last. */
  readonly problems = new Set<string>();
  opened = 'The start';
  hasEnded = false;

  constructor(readonly options: LaunchOptions) {
    const { bundle, isLandscape, link, member, os } = options;
    this.os = os;
    this.isAndroid = os === 'android';
    this.deviceStorage = options.deviceStorage ?? createDeviceStorage();
    if (member) this.deviceStorage.keyValues.set('@velumo:user:id', member);
    this.window = { width: 412, height: 915, scale: this.isAndroid ? 2.625 : 3 };
    if (isLandscape) Object.assign(this.window, { width: 915, height: 412 });
    this.insets = this.isAndroid ? { top: 24, right: 0, bottom: 24, left: 0 } : { top: 59, right: 0, bottom: 34, left: 0 };
    this.screen = new Screen(this);
    this.audio = soundLibrary(this.isAndroid, (task) => this.later(task), (arrive) => this.after(LOADING, arrive));

    // React Native would bring its own Promise in place of the engine's, if that didn't say that it has one.
    const HermesInternal = { hasPromise: () => true, enablePromiseRejectionTracker: () => undefined };
    const context = vm.createContext({ HermesInternal, TextEncoder });
    this.globals = vm.runInContext('globalThis', context) as AppGlobals;
    const { emit, links, network } = installRuntime(this);
    this.emit = emit;
    this.network = network;
    this.openLink = links.openLink;
    this.emitFrom = installExpo(this);
    if (link) this.openLink(link);
    this.task(() => codeOf(bundle).runInContext(context));
    this.isReady = true;
    this.task(() => this.globals.RN$AppRegistry.runApplication('main', { rootTag: ROOT_TAG, initialProps: {}, fabric: true }, 1));
  }

  /** The system ends the app's process. What stays on the phone is for the next one. */
  end(): DeviceStorage {
    this.hasEnded = true;
    this.network.cutConnections();
    for (const timer of this.timers.values()) clearTimeout(timer);
    return this.deviceStorage;
  }

  // ---- The engine's turns

  /** False until the app's own code can be told of what it throws. */
  isReady = false;

  task<T>(task: () => T): T | undefined {
    if (this.hasEnded) return undefined;
    try {
      return task();
    } catch (error) {
      if (this.isReady) this.globals.ErrorUtils.reportFatalError(error);
      else this.addProblem(String(error));
      return undefined;
    }
  }

  later(task: () => void): void {
    setImmediate(() => this.task(task));
  }

  after(milliseconds: number, task: () => void): void {
    setTimeout(() => this.task(task), milliseconds);
  }

  /** The answer of a native function that takes its time. */
  promise<T>(task: () => T | Promise<T>): Promise<T> {
    return new this.globals.Promise((resolve, reject) => {
      Promise.resolve()
        .then(task)
        .then((value) => this.later(() => resolve(value)), (error: unknown) => this.later(() => reject(error)));
    });
  }

  /** What native code throws: an error of the engine's own. */
  coded(code: string, message: string): Error {
    return Object.assign(new this.globals.Error(message), { code });
  }

  private readonly timers = new Map<number, ReturnType<typeof setTimeout>>();
  /** What fell due while the app was away. */
  private readonly missedTimers = new Map<number, () => void>();
  private lastTimer = 0;

  startTimer(task: () => void, delay: number, repeats: boolean): number {
    this.lastTimer += 1;
    const id = this.lastTimer;
    const run = () => {
      if (!repeats) this.timers.delete(id);
      this.task(task);
    };
    // JavaTimerManager.kt: none runs while another app, a picker or the lock screen is in front.
    const due = () => (this.isInBackground && this.isAndroid ? void this.missedTimers.set(id, run) : run());
    this.timers.set(id, (repeats ? setInterval : setTimeout)(due, delay));
    return id;
  }

  stopTimer(id: number): void {
    clearTimeout(this.timers.get(id));
    this.timers.delete(id);
    this.missedTimers.delete(id);
  }

  // ---- What goes wrong

  addProblem(problem: string): void {
    this.problems.add(`${this.opened}: ${problem}`);
  }

  /** Native code would refuse it, or draw it in another way than meant. */
  reportUnsupported(what: string): void {
    this.addProblem(`on phones ${what}`);
  }

  /** What the app sends to its error reports. */
  readReport(body: Uint8Array): void {
    const { events = [] } = JSON.parse(Buffer.from(body).toString()) as { events?: { exceptions: { message: string }[] }[] };
    for (const { message } of events.flatMap(({ exceptions }) => exceptions)) {
      // Offers say so when nobody told where the member came from, as here.
      if (!message.includes('Untracked paymentSource')) this.addProblem(`reported as an error: ${message}`);
    }
  }

  // ---- Around the app

  /** The app knows the local service by its usual port. Nobody else answers. */
  resolveUrl(url: string): string {
    const { service } = this.options;
    const own = url.replace('http://127.0.0.1:4000', service).replace('ws://127.0.0.1:4000', service);
    return own.startsWith(service) ? own : 'http://127.0.0.1:1';
  }

  newFile(ending: string): string {
    return `${this.deviceStorage.folder}${randomUUID()}${ending}`;
  }

  /** `active`, `background` or, on iPhones, `inactive` in between. */
  setAppState(state: 'active' | 'background' | 'inactive'): void {
    this.isInBackground = state === 'background';
    this.audio.phone.lock(this.isInBackground);
    this.emit('appStateDidChange', { app_state: state });
    if (this.isInBackground) return;
    for (const run of this.missedTimers.values()) setImmediate(run);
    this.missedTimers.clear();
  }

  /** The layer of an iPhone's screen that a view lies in. */
  layerOf(family: Family | undefined) {
    for (let outer = family; outer; outer = outer.parent) if (outer.layer) return outer.layer;
    return this.layers.app;
  }
}
