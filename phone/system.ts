import { Buffer } from 'node:buffer';
import { randomUUID } from 'node:crypto';
import { mkdirSync, mkdtempSync, readFileSync } from 'node:fs';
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

/** The data that stays on the phone when the app's process ends. */
export interface DeviceStorage {
  /** The URL of the folder in which the app saves its files. */
  folder: string;
  keyValues: Map<string, string>;
  databases: Map<string, number>;
}

export interface LaunchOptions {
  os: Os;
  /** The path of the app's JavaScript bundle. */
  bundle: string;
  /** The URL of the local service. */
  service: string;
  newNode: () => Node;
  deviceStorage?: DeviceStorage;
  /** The id of the member who is already signed in when the app starts. */
  member?: string;
  /** The notification that the member taps to start the app, in the format of expo-notifications' native code. */
  tappedNotification?: object;
  /** The path of the shared link that starts the app, for example "profile/813". */
  link?: string;
  isLandscape?: boolean;
  /** If true, the app can't save anything to the phone's keychain. */
  hasBrokenKeychain?: boolean;
  /** If true, the phone has no free storage. The app can then neither save nor delete the values in its key-value store. */
  isStorageFull?: boolean;
  hasScreenReader?: boolean;
  /** Set if there is an over-the-air update. The promise resolves when the update has been downloaded. */
  update?: Promise<unknown>;
}

/** The global objects that the JavaScript engine provides, and those that the app adds. */
export interface AppGlobals {
  Date: DateConstructor;
  Error: ErrorConstructor;
  Promise: PromiseConstructor;
  ErrorUtils: { reportFatalError: (error: unknown) => void };
  RN$AppRegistry: { runApplication: (name: string, parameters: object, displayMode: number) => void };
  RN$stopSurface: (rootTag: number) => void;
  /** Returns the exports of a module. In the bundle, modules have numbers instead of names. */
  __r: (module: number) => Record<string, unknown>;
}

const SONG_LOADING_MS = 300;

/** The compiled bundles, by path. They are cached here, because compiling a bundle takes about a second. */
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

/** Runs the app's code in a JavaScript engine, and simulates the phone's operating system around it. */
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
  /** Sends an event of a native module to the app. `emitFrom` is for Expo's modules, `emit` for all others. */
  readonly emit: (name: string, payload?: unknown) => void;
  readonly emitFrom: (module: string, event: string, payload: unknown) => void;
  /** Simulates a tap on a shared link. An example of a `path` is "profile/813". */
  readonly openLink: (path: string) => void;
  readonly _endLinkSession: () => void;
  readonly network: ReturnType<typeof installRuntime>['network'];
  /** The member's choice in the system's pickers. */
  pickerChoice: PickerChoice = {};
  /** The style that the app has set last: `light-content` for white icons, `dark-content` for dark ones. */
  statusBarStyle = 'default';
  /** Empty while the phone gets no push notifications. */
  pushToken = '';
  /** True while another app or the lock screen is in front. On Android, this includes the pickers. */
  isInBackground = false;
  /**
   * Everything that the app has requested from the network or the system, for example `GET http://…` or `the camera opens`.
   */
  readonly requestLog: string[] = [];
  /** Requests that are still waiting for a response. */
  readonly waiting = new Set<unknown>();
  /** Problems that make the test fail. Each text begins with `lastOpened`, the screen that the test has opened last. */
  readonly problems = new Set<string>();
  lastOpened = 'Start of the app';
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
    this.audio = soundLibrary(
      this.isAndroid,
      (task) => this.later(task),
      (arrive) => this.after(SONG_LOADING_MS, arrive),
    );

    // Without `hasPromise`, React Native would replace the engine's Promise with its own.
    const HermesInternal = { hasPromise: () => true, enablePromiseRejectionTracker: () => undefined };
    const context = vm.createContext({ HermesInternal, TextEncoder, atob });
    this.globals = vm.runInContext('globalThis', context) as AppGlobals;
    const { emit, links, network } = installRuntime(this);
    this.emit = emit;
    this.network = network;
    this.openLink = links.openLink;
    this._endLinkSession = links.endSession;
    this.emitFrom = installExpo(this);
    if (link) this.openLink(link);
    this.task(() => codeOf(bundle).runInContext(context));
    this.isReady = true;
    this._showApp();
  }

  /** The tag of the app's root view. React Native gives the tag 11 to the first root view, 21 to the second one, and so on. */
  _rootTag = 1;
  /** False after Android has finished the app's activity. When the member returns, it creates a new one. */
  hasActivity = false;

  _showApp(): void {
    this.hasActivity = true;
    this._rootTag += 10;
    const parameters = { rootTag: this._rootTag, initialProps: {}, fabric: true };
    this.task(() => this.globals.RN$AppRegistry.runApplication('main', parameters, 1));
  }

  /**
   * Creates the app's activity again. Android does this when a member returns to the app after a change of the text size or
   * the display size. The JavaScript code isn't loaded again, but all screens are removed, and the app shows its first screen
   * again.
   */
  recreateActivity(): void {
    this._finishActivity();
    this._showApp();
  }

  _finishActivity(): void {
    this.hasActivity = false;
    this.task(() => this.globals.RN$stopSurface(this._rootTag));
  }

  /**
   * Leaves the app as Android does after the back button was pressed on the first screen. If a link has started the app,
   * Android also finishes the activity (see `onBackPressed` in Android's ActivityClientController.java). So all screens are
   * removed, but the JavaScript code continues to run.
   */
  leaveWithBack(): void {
    this.setAppState('background');
    if (this.options.link) this._finishActivity();
  }

  /** Ends the app's process. Returns the data that stays on the phone, for the next start of the app. */
  end(): DeviceStorage {
    this.hasEnded = true;
    this.network.cutConnections();
    for (const timer of this._timers.values()) clearTimeout(timer);
    return this.deviceStorage;
  }

  // ---- Tasks and timers

  /** False until the app's code is loaded and can handle its own errors. */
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

  /**
   * Runs an asynchronous native function. The app's code runs in a separate JavaScript context, which has its own built-in
   * classes. So this method returns an instance of the app's `Promise` class.
   */
  promise<T>(task: () => T | Promise<T>): Promise<T> {
    return new this.globals.Promise((resolve, reject) => {
      Promise.resolve()
        .then(task)
        .then(
          (value) => this.later(() => resolve(value)),
          (error: unknown) => this.later(() => reject(error)),
        );
    });
  }

  /**
   * Creates an error with a code, as native modules do. It is an instance of the app's own `Error` class, because the app's
   * code runs in a separate JavaScript context.
   */
  createError(code: string, message: string): Error {
    return Object.assign(new this.globals.Error(message), { code });
  }

  readonly _timers = new Map<number, ReturnType<typeof setTimeout>>();
  /** Timers that were due while the app was in the background. Their callbacks run when the app returns. */
  readonly _missedTimers = new Map<number, () => void>();
  _lastTimer = 0;

  startTimer(task: () => void, delay: number, repeats: boolean): number {
    this._lastTimer += 1;
    const id = this._lastTimer;
    const run = () => {
      if (!repeats) this._timers.delete(id);
      this.task(task);
    };
    // On Android, no timer runs while another app, a picker or the lock screen is in front (JavaTimerManager.kt).
    const due = () => (this.isInBackground && this.isAndroid ? void this._missedTimers.set(id, run) : run());
    this._timers.set(id, (repeats ? setInterval : setTimeout)(due, delay));
    return id;
  }

  stopTimer(id: number): void {
    clearTimeout(this._timers.get(id));
    this._timers.delete(id);
    this._missedTimers.delete(id);
  }

  // ---- Problems

  addProblem(problem: string): void {
    this.problems.add(`${this.lastOpened}: ${problem}`);
  }

  /** Reports something that real phones would refuse, or draw differently than intended. */
  reportUnsupported(what: string): void {
    this.addProblem(`on real phones, ${what}`);
  }

  /** Reads an error report that the app has sent, and adds its errors to the problems. */
  readReport(body: Uint8Array): void {
    const { events = [] } = JSON.parse(Buffer.from(body).toString()) as { events?: { exceptions: { message: string }[] }[] };
    for (const { message } of events.flatMap(({ exceptions }) => exceptions)) {
      // Ignore the error "Untracked paymentSource". The premium screens report it if they don't know which screen the member
      // came from, and that is normal in these tests.
      if (!message.includes('Untracked paymentSource')) this.addProblem(`reported as an error: ${message}`);
    }
  }

  // ---- Network, files and app state

  /**
   * Replaces the default address of the local service with the address of this test's service. Requests to any other server
   * fail.
   */
  resolveUrl(url: string): string {
    const { service } = this.options;
    const resolved = url.replace('http://127.0.0.1:4000', service).replace('ws://127.0.0.1:4000', service);
    return resolved.startsWith(service) ? resolved : 'http://127.0.0.1:1';
  }

  /** Returns the URL of a new file in a subfolder of the app's folder, and creates this subfolder if necessary. */
  newFile(subfolder: string, ending: string): string {
    const url = new URL(`${subfolder}/${randomUUID()}${ending}`, this.deviceStorage.folder);
    mkdirSync(new URL('.', url), { recursive: true });
    return url.href;
  }

  /** Brings the app to the foreground or background. On iOS, use `inactive` between these two states, as iPhones do. */
  setAppState(state: 'active' | 'background' | 'inactive'): void {
    this.isInBackground = state === 'background';
    this.audio.phone.lock(this.isInBackground);
    this.emit('appStateDidChange', { app_state: state });
    if (this.isInBackground) return this._endLinkSession();
    for (const run of this._missedTimers.values()) setImmediate(run);
    this._missedTimers.clear();
  }

  /** Returns the layer that shows this view. That is an open modal (only on iOS) or the app itself. */
  layerOf(family: Family | undefined) {
    for (let outer = family; outer; outer = outer.parent) if (outer.layer) return outer.layer;
    return this.layers.app;
  }
}
