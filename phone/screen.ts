import { Keyboard } from './keyboard';
import { INPUT, MODAL, rawText, SCREEN, SCROLL, TEXT, Tree } from './tree';
import type { Family, Place } from './tree';
import { nativeViews } from './views';

const TRANSPARENT = /^(transparentModal|containedTransparentModal|formSheet)$/;

/** Matches a text, an accessibility label or a placeholder. */
export type TextMatcher = string | RegExp;

/** The view that receives a touch, and the position of the touch in the window. */
export interface Touchable {
  target: Family;
  at: Place;
}

const isPressed = ({ node }: Family) => Boolean(node.props.onStartShouldSetResponder);

const isDisplayed = ({ node }: Family) => node.props.display !== 'none';

/**
 * iOS sends no touches to views with a lower opacity (see `betterHitTest` in RCTViewComponentView.mm). Android sends touches to
 * views with any opacity.
 */
const MIN_TOUCHABLE_OPACITY = 0.01;

/** The screen of the simulated phone, on which tests tap, scroll and type. */
export class Screen extends Tree {
  readonly _views = nativeViews(this._phone, this);
  readonly keyboard = new Keyboard(this._phone);
  _focused?: Family;

  /** Sends an event of a view to the app. `installRuntime` replaces this empty function. */
  send: (family: Family, type: string, payload?: object) => void = () => undefined;

  /**
   * Returns the opacity that a native animation has given to a view, or `undefined` if there is no such animation.
   * `animatedModule` replaces this empty function.
   */
  animatedOpacityOf: (tag: number) => number | undefined = () => undefined;

  override _mount(): void {
    this._layOut();
    const { _added: added, _changed: changed, _moved: moved } = this;
    this._added = [];
    this._changed = [];
    this._moved = [];
    for (const family of moved) {
      const [x, y, width, height] = family.frame;
      if (!family.isRemoved && family.node.props.onLayout) this.send(family, 'topLayout', { layout: { x, y, width, height } });
    }
    for (const family of added) if (!family.isRemoved) this._views.added(family);
    for (const [family, before] of changed) if (!family.isRemoved) this._views.changed(family, before);
    this._views.settled();
  }

  override _removed(family: Family): void {
    this.blur(family);
    this._views.removed(family);
  }

  // ---- Visible views

  opacityOf = ({ node }: Family): number => this.animatedOpacityOf(node.tag) ?? node.props.opacity ?? 1;

  _isVisible = (family: Family): boolean => isDisplayed(family) && this.opacityOf(family) > 0;

  /**
   * Returns the children that are visible. In a stack of screens, these are the topmost opaque screen and the transparent
   * ones above it.
   */
  visibleChildren({ name, children }: Family): Family[] {
    if (name !== 'RNSScreenStack')
      return children.filter(({ node }) => !(SCREEN.test(node.name) && node.props.activityState === 0));
    const first = children.findLastIndex(({ node }) => !TRANSPARENT.test(String(node.props.stackPresentation)));
    return children.slice(Math.max(0, first));
  }

  /** Yields every visible view, parents before their children. */
  *visibleViews(within?: Family): Generator<Family> {
    this._layOut();
    if (!within) {
      for (const rootTag of this._roots.keys()) yield* this.visibleViews(this.families.get(rootTag));
    } else if (this._isVisible(within)) {
      yield within;
      for (const child of this.visibleChildren(within)) yield* this.visibleViews(child);
    }
  }

  textOf({ node, typed }: Family): string {
    const { name, props } = node;
    if (INPUT.test(name)) return typed || props.text || props.placeholder || '';
    return TEXT.test(name) ? rawText(node).trim() : '';
  }

  texts(within?: Family): string[] {
    return [...this.visibleViews(within)].map((family) => this.textOf(family)).filter(Boolean);
  }

  /** Returns the view with this text, label or placeholder. If there are several, one that can be pressed is preferred. */
  find(what: TextMatcher): Family | undefined {
    const matches = (text = '') => (what instanceof RegExp ? what.test(text) : text === what);
    const found = [...this.visibleViews()].filter((family) => {
      const { accessibilityLabel, placeholder } = family.node.props;
      return [this.textOf(family), accessibilityLabel, placeholder].some(matches);
    });
    return found.find(isPressed) ?? found[0];
  }

  // ---- Screen reader

  /** Returns the text that a screen reader reads out for this view. */
  nameOf(family: Family): string {
    const { accessibilityElementsHidden, accessibilityLabel, importantForAccessibility } = family.node.props;
    const isHiddenFromReader = accessibilityElementsHidden || importantForAccessibility === 'no-hide-descendants';
    if (!this._isVisible(family) || isHiddenFromReader) return '';
    const inside = () =>
      this.visibleChildren(family)
        .map((child) => this.nameOf(child))
        .filter(Boolean)
        .join(', ');
    return accessibilityLabel || this.textOf(family) || inside();
  }

  /** Returns the buttons and fields that a screen reader can reach, but that have no text or label to read out. */
  unlabelled(): Family[] {
    return [...this.visibleViews()].filter((family) => {
      const isReached = INPUT.test(family.name) || (isPressed(family) && family.node.props.accessible);
      return isReached && !this.nameOf(family);
    });
  }

  // ---- Touches

  /** Returns the innermost view that receives a touch at this position of the window. */
  _hit(family: Family, x: number, y: number): Family | undefined {
    const { hitSlop, overflow, pointerEvents } = family.node.props;
    if (!isDisplayed(family) || pointerEvents === 'none') return undefined;
    // iOS stores the opacity as a 32-bit number, which is slightly less than 0.01 for an opacity of 0.01.
    if (!this._phone.isAndroid && Math.fround(this.opacityOf(family)) < MIN_TOUCHABLE_OPACITY) return undefined;
    const [left, top] = this.position(family);
    const [, , width, height] = family.frame;
    const beyond = (side: string) =>
      typeof hitSlop === 'number' ? hitSlop : ((hitSlop as Record<string, number> | undefined)?.[side] ?? 0);
    const isAcross = x >= left - beyond('left') && x < left + width + beyond('right');
    const isWithin = isAcross && y >= top - beyond('top') && y < top + height + beyond('bottom');
    if (!isWithin && (overflow === 'hidden' || SCROLL.test(family.name))) return undefined;
    if (pointerEvents !== 'box-only') {
      const fromTop = [...this.visibleChildren(family)]
        .sort((a, b) => (a.node.props.zIndex ?? 0) - (b.node.props.zIndex ?? 0))
        .reverse();
      for (const child of fromTop) {
        const found = this._hit(child, x, y);
        if (found) return found;
      }
    }
    return isWithin && pointerEvents !== 'box-none' ? family : undefined;
  }

  /**
   * Returns the view that receives a tap on the middle of `family`. If `family` is a button, this may be the text inside it.
   * Returns `undefined` if `family` is disabled, or if something else covers it.
   */
  touchable(family: Family): Touchable | undefined {
    const [x, y] = this.position(family);
    const at: Place = [x + family.frame[2] / 2, y + family.frame[3] / 2];
    // If a modal is open, only the views in it can be touched, because its window covers everything else.
    const front = [...this.visibleViews()].findLast(({ name }) => name === MODAL) ?? this.families.get(family.node.rootTag);
    const target = front && this._hit(front, ...at);
    const pressableAround = (one: Family | undefined): Family | undefined =>
      !one || isPressed(one) ? one : pressableAround(one.parent);
    const button = pressableAround(family);
    const isDisabled = button?.node.props.accessibilityState?.disabled;
    return target && pressableAround(target) === button && !isDisabled ? { target, at } : undefined;
  }

  touch(
    type: 'topTouchStart' | 'topTouchMove' | 'topTouchEnd',
    target: Family,
    [pageX, pageY]: Place,
    timestamp = Date.now(),
  ): void {
    const [left, top] = this.position(target);
    const { rootTag, tag } = target.node;
    const place = { pageX, pageY, locationX: pageX - left, locationY: pageY - top };
    const touch = { identifier: 0, target: tag, ...place, timestamp, force: 1 };
    const touches = type === 'topTouchEnd' ? [] : [touch];
    this.send(target, type, { ...touch, touches, changedTouches: [touch], targetTouches: touches, targetSurface: rootTag });
  }

  /** Scrolls the lists around this view until the view is visible. */
  reveal(family: Family): void {
    for (let outer = family.parent; outer; outer = outer.parent) {
      if (!SCROLL.test(outer.name)) continue;
      const [[x, y], [left, top]] = [this.position(family), this.position(outer)];
      const [, , width, height] = outer.frame;
      const [right, down] = outer.scroll;
      const isSideways = outer.name.startsWith('Android') || outer.node.props.horizontal;
      if (isSideways && (x < left || x + family.frame[2] > left + width)) this.scrollTo(outer, right + x - left, down);
      if (!isSideways && (y < top || y + family.frame[3] > top + height))
        this.scrollTo(outer, right, down + y - top - height / 3);
    }
  }

  /** Scrolls as a member does, with a finger. */
  scrollTo(family: Family, x: number, y: number): void {
    this._scroll(family, x, y, ['ScrollBeginDrag', 'Scroll', 'ScrollEndDrag', 'MomentumScrollBegin', 'MomentumScrollEnd']);
  }

  _scroll(family: Family, x: number, y: number, events: readonly string[]): void {
    const [, , width, height] = family.frame;
    // Use the last child, which is the content. On iOS, the first child may be the spinner of pull-to-refresh.
    const [, , contentWidth, contentHeight] = family.children.at(-1)!.frame;
    const limited = (value: number, space: number) => Math.max(0, Math.min(value, space));
    family.scroll = [limited(x, contentWidth - width), limited(y, contentHeight - height)];
    const payload = {
      contentOffset: { x: family.scroll[0], y: family.scroll[1] },
      contentSize: { width: contentWidth, height: contentHeight },
      layoutMeasurement: { width, height },
      contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
      zoomScale: 1,
      velocity: { x: 0, y: 0 },
    };
    for (const type of events) if (type !== 'Scroll' || !this._isThrottled(family)) this.send(family, `top${type}`, payload);
  }

  /** Android drops scroll events that follow each other too quickly, even the last one of a movement. */
  _isThrottled(family: Family): boolean {
    const { scrollEventThrottle = 0 } = family.node.props;
    const elapsed = Date.now() - family.scrolledAt;
    if (this._phone.isAndroid && Number(scrollEventThrottle) >= Math.max(17, elapsed)) return true;
    family.scrolledAt = Date.now();
    return false;
  }

  // ---- Commands and text fields

  command(family: Family, command: string, [first, second]: readonly unknown[]): void {
    const isSideways = family.node.props.horizontal;
    if (command === 'focus') this.focus(family);
    if (command === 'blur') this.blur(family);
    if (command === 'setTextAndSelection' && typeof second === 'string') family.typed = second;
    if (command === 'scrollTo') this._scroll(family, Number(first), Number(second), ['Scroll']);
    if (command === 'scrollToEnd') this._scroll(family, isSideways ? Infinity : 0, isSideways ? 0 : Infinity, ['Scroll']);
  }

  focus(family: Family): void {
    if (this._focused === family) return;
    if (this._focused) this.blur(this._focused);
    this._focused = family;
    this.send(family, 'topFocus');
    this._updateKeyboard();
  }

  blur(family: Family): void {
    if (this._focused !== family) return;
    this._focused = undefined;
    this.send(family, 'topEndEditing', { text: family.typed ?? '' });
    this.send(family, 'topBlur');
    this._updateKeyboard();
  }

  /** Takes the focus from a field if it is inside this view. */
  blurWithin(family: Family): void {
    for (let outer = this._focused; outer; outer = outer.parent) if (outer === family) this.blur(this._focused!);
  }

  /** Opens or closes the keyboard. It stays open if another field gets the focus immediately. */
  _updateKeyboard(): void {
    this._phone.later(() => this.keyboard.setOpen(this._focused !== undefined));
  }

  /** Types a text into a field. Sends a single event for the whole text. A real keyboard sends one for each letter. */
  type(family: Family, letters: string): void {
    this.focus(family);
    const text = (family.typed ?? family.node.props.text ?? '') + letters;
    family.typed = text;
    this.send(family, 'topChange', { text, eventCount: text.length });
  }
}
