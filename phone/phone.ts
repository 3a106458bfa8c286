import { readFileSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';

import { authRoutes } from '../app/routes';
import type { RouteName, RouteParams } from '../core/services/routeParams';

import type { TextMatcher, Touchable } from './screen';
import { System } from './system';
import { INPUT, MODAL } from './tree';
import type { Family } from './tree';

/** Ends a test that hangs. The limit is high, because each step may take many times longer than usual on a busy machine. */
const TIMEOUT_MS = 40_000;

interface Navigation {
  navigate: (route: string, parameters?: object) => void;
  navigationRef: {
    isReady: () => boolean;
    getCurrentRoute: () => { name: string };
    navigate: (route: string, parameters: object, options: object) => void;
  };
}

/** A phone with the running app, and everything that a member can do with it. The tests use this class. */
export class Phone extends System {
  _navigationService?: Navigation;

  /**
   * The app's `NavigationService`. In a release build, modules have numbers instead of names. So look for the module that
   * exports this service.
   */
  get _navigation(): Navigation {
    if (!this._navigationService) {
      const source = readFileSync(this.options.bundle, 'utf8');
      const number = /\n\}\)?,\s*(\d+),\s*\[/g;
      number.lastIndex = source.indexOf('Object.defineProperty(exports, "NavigationService"');
      this._navigationService = this.globals.__r(Number(number.exec(source)?.[1])).NavigationService as Navigation;
    }
    return this._navigationService;
  }

  // ---- Navigation

  get route(): string {
    const { navigationRef } = this._navigation;
    return navigationRef.isReady() ? navigationRef.getCurrentRoute().name : 'no screen yet';
  }

  async open<K extends RouteName>(route: K, parameters?: RouteParams[K]): Promise<void> {
    this.lastOpened = route;
    const { navigate, navigationRef } = this._navigation;
    const params = parameters ?? {};
    // `navigate` can only open screens inside a tab. The sign-in screens are in another navigator, which covers the tabs. So
    // open them with this path.
    const target = { screen: 'AuthNavigator', params: { screen: route, params, initial: false } };
    this.task(() =>
      route in authRoutes ? navigationRef.navigate('AppNavigator', target, { pop: true }) : navigate(route, params),
    );
    await this.waitForRoute(route);
  }

  async waitForRoute(route: RouteName): Promise<void> {
    if (!(await this._until(() => this.route === route))) throw new Error(`The screen ${route} hasn't opened. ${this}`);
  }

  // ---- The member's actions

  async _until(isTrue: () => unknown): Promise<boolean> {
    for (const end = Date.now() + TIMEOUT_MS; Date.now() < end; await pause(20)) if (isTrue()) return true;
    return false;
  }

  /** Waits until a text, label or placeholder is visible, or until a function returns something truthy. */
  async waitFor(what: TextMatcher | (() => unknown)): Promise<void> {
    if (!(await this._until(typeof what === 'function' ? what : () => this.screen.find(what))))
      throw new Error(`This hasn't appeared or become true: ${what}. ${this}`);
  }

  override toString(): string {
    return `The visible screen is ${this.route}. Its texts: ${this.screen.texts().join(' | ').replace(/\s+/g, ' ').slice(0, 600)}`;
  }

  /**
   * Waits until every request has a response, and the screen and the keyboard have stopped moving, but for at most 40
   * intervals.
   */
  async waitForIdle(intervalMs = 250): Promise<void> {
    const state = () => `${this.screen.commits} ${this.requestLog.length}`;
    let before = '';
    const isBusy = () => before !== state() || this.waiting.size > 0 || this.screen.keyboard.isMoving;
    for (let tries = 0; tries < 40 && isBusy(); tries += 1) {
      before = state();
      await pause(intervalMs);
    }
  }

  /** Waits for the WebSocket connection that delivers live events. */
  async waitForLiveEvents(): Promise<void> {
    await this.waitFor(() => this.network.isConnectedTo('/app/'));
    await this.waitForIdle(700);
  }

  /** Presses the element with this text, label or placeholder. `times` is the number of taps. */
  async press(what: TextMatcher, times = 1): Promise<void> {
    const { layers, screen } = this;
    const touchable = () => {
      const family = screen.find(what);
      if (family) screen.reveal(family);
      return family && screen.touchable(family);
    };
    const isUncovered = () => this.isAndroid || layers.top === this.layerOf(touchable()?.target);
    await this._until(() => touchable() && isUncovered());
    // Like a person, don't tap until the screen has stopped changing.
    await this.waitForIdle();
    const { target, at } = touchable() ?? {};
    if (!target || !at) throw new Error(`"${what}" can't be pressed: it's missing, disabled or covered. ${this}`);
    if (!isUncovered()) throw new Error(`The iPhone doesn't react to a tap on "${what}", because ${layers.top.name} is above it`);
    const time = Date.now();
    for (let taps = 0; taps < times; taps += 1) await this.touch({ target, at }, time);
  }

  /**
   * Taps an element. For a double tap, pass the same `time` to both taps. Otherwise, they could be too far apart on a busy
   * machine.
   */
  async touch({ target, at }: Touchable, time?: number): Promise<void> {
    this.screen.touch('topTouchStart', target, at, time);
    await pause(90);
    if (!target.isRemoved) this.screen.touch('topTouchEnd', target, at, time);
    await pause(60);
  }

  /** Types into the field with this label or placeholder. The default is the first field on the screen. */
  async type(text: string, what?: TextMatcher): Promise<void> {
    const field = () => (what ? this.screen.find(what) : [...this.screen.visibleViews()].find(({ name }) => INPUT.test(name)));
    await this.waitFor(field);
    await this.waitForIdle();
    this.screen.type(field()!, text);
  }

  /** Presses an element as members with a screen reader do: with a double tap, after the element was read out. */
  async doubleTap(what: TextMatcher): Promise<void> {
    await this.waitFor(what);
    await this.waitForIdle();
    let target: Family | undefined;
    // VoiceOver treats a button and everything in it as one element (see React Native's `RCTViewComponentView`). So on iOS,
    // take the outermost accessible view. On Android, take the innermost one.
    for (let outer = this.screen.find(what); outer && !(target && this.isAndroid); outer = outer.parent) {
      if (outer.node.props.accessible) target = outer;
    }
    if (!target)
      throw new Error(`A screen reader can't press "${what}": neither it nor a view around it is \`accessible\`. ${this}`);
    if (!this.isAndroid && !target.node.props.onAccessibilityTap)
      throw new Error(`VoiceOver would press the view at the middle of "${what}", because \`onAccessibilityTap\` is missing`);
    this.screen.send(target, this.isAndroid ? 'topClick' : 'topAccessibilityTap', {});
  }

  /** Closes a sheet as members with a screen reader do: with Android's back button, or with VoiceOver's two-finger scrub. */
  accessibilityEscape(from: TextMatcher): void {
    if (this.isAndroid) return this.back();
    let sheet = this.screen.find(from);
    while (sheet && !sheet.node.props.onAccessibilityEscape) sheet = sheet.parent;
    if (!sheet) throw new Error(`VoiceOver can't close "${from}": no view around it has \`onAccessibilityEscape\`. ${this}`);
    this.screen.send(sheet, 'topAccessibilityEscape', {});
  }

  async signIn(): Promise<void> {
    await this.press('Profile');
    await this.press('Login with Email');
    await this.type('raka.pratama@velumo.test', 'Email');
    await this.type('velumo123', 'Password');
    await this.press('Log In');
  }

  async leaveApp(): Promise<void> {
    if (!this.isAndroid) this.setAppState('inactive');
    this.setAppState('background');
    await pause(100);
  }

  /**
   * Brings the app back to the foreground. `hours` is the time that has passed since the member left the app. If it isn't 0,
   * all connections are lost.
   */
  returnToApp(hours = 0): void {
    if (hours > 0) {
      const { Date } = this.globals;
      const { now } = Date;
      this.network.cutConnections();
      Date.now = () => now() + hours * 3_600_000;
    }
    if (!this.isAndroid) this.setAppState('inactive');
    if (!this.hasActivity) this._showApp();
    this.setAppState('active');
  }

  /** Taps a notification. `response` has the format that the native code of expo-notifications uses. */
  tapNotification(response: object): void {
    this.emitFrom('ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', response);
  }

  /** Presses Android's back button. If a modal is open, only the modal receives the press, as on a real phone. */
  back(): void {
    const modal = [...this.screen.visibleViews()].findLast(({ name }) => name === MODAL);
    if (modal) this.screen.send(modal, 'topRequestClose');
    else this.emit('hardwareBackPress');
  }
}
