import type { Screen } from './screen';
import type { System } from './system';
import { INPUT, MODAL, SCREEN } from './tree';
import type { Family, Props } from './tree';

const PICTURE = /^(ViewManagerAdapter_ExpoImage|RCTImageView)$/;
const TRANSITION_MS = 350;

interface Source {
  uri?: string;
  width?: number;
  height?: number;
}

/** Simulates the events that some native views send by themselves. */
export function nativeViews(phone: System, screen: Screen) {
  /** The topmost screen of each stack of screens, or `undefined` for a new stack. */
  const stacks = new Map<Family, Family | undefined>();
  const after = (time: number, family: Family, task: () => void) => phone.after(time, () => !family.isRemoved && task());

  function loadPicture(family: Family) {
    const [source] = [family.node.props.source as Source | Source[] | undefined].flat();
    if (!source?.uri) {
      // If a picture has no URL, iOS reports an error (`reload` in expo-image's ImageView.swift). Android doesn't.
      if (source && !phone.isAndroid) after(5, family, () => screen.send(family, 'topError', { error: 'Image url is nil' }));
      return;
    }
    const { height = 900, uri, width = 1200 } = source;
    screen.send(family, 'topLoadStart');
    after(30, family, () => {
      screen.send(family, 'topLoad', { cacheType: 'none', source: { url: uri, uri, width, height, isAnimated: false } });
      screen.send(family, family.name === 'RCTImageView' ? 'topLoadEnd' : 'topDisplay');
    });
  }

  function loadPage(family: Family) {
    const { newSource, source = newSource } = family.node.props as { newSource?: Source; source?: Source };
    const state = { url: source?.uri ?? 'about:blank', title: '', canGoBack: false, canGoForward: false, lockIdentifier: 0 };
    screen.send(family, 'topLoadingStart', { ...state, loading: true, navigationType: 'other' });
    after(60, family, () => screen.send(family, 'topLoadingFinish', { ...state, loading: false }));
  }

  const isAnimated = ({ node: { props } }: Family) => (props.animationType ?? props.stackAnimation) !== 'none';

  function showModal(family: Family) {
    // The keyboard belongs to the window behind the modal. It opens again when a field in the modal gets the focus.
    screen.keyboard.setOpen(false);
    const shown = () => !family.isRemoved && screen.send(family, 'topShow');
    if (phone.isAndroid) {
      after(20, family, shown);
      return;
    }
    const below = phone.layerOf(family.parent);
    family.layer = { name: `the sheet with "${screen.texts(family)[0]}"` };
    phone.layers.present(family.layer, below, isAnimated(family), shown);
  }

  /** On iOS, a transparent screen is a layer above the app, like a modal (RNSScreenStack.mm). */
  function showTransparentScreen(family: Family) {
    if (phone.isAndroid) return;
    const below = phone.layerOf(family.parent);
    family.layer = { name: 'a transparent screen' };
    phone.layers.present(family.layer, below, isAnimated(family));
  }

  /**
   * If a stack has a new topmost screen, sends the events of this change to the old and the new screen. The old screen gets
   * its event first, as in ScreenStack.kt and ScreenFragment.kt of react-native-screens.
   */
  function settleStack(stack: Family, previous?: Family) {
    const top = screen.visibleChildren(stack).at(-1);
    if (top === previous) return;
    stacks.set(stack, top);
    const leaving = previous?.isRemoved ? undefined : previous;
    if (leaving) screen.send(leaving, 'topWillDisappear');
    // If another screen covers the focused field, iOS and Android both close the keyboard.
    if (leaving && !screen.visibleChildren(stack).includes(leaving)) screen.blurWithin(leaving);
    if (top) screen.send(top, 'topWillAppear');
    after(previous ? TRANSITION_MS : 20, stack, () => {
      if (leaving) screen.send(leaving, 'topDisappear');
      if (top) screen.send(top, 'topAppear');
      screen.send(stack, 'topFinishTransitioning');
    });
  }

  return {
    added(family: Family) {
      const { insets, window } = phone;
      const { name, node } = family;
      if (name === 'RNCSafeAreaProvider') {
        screen.send(family, 'topInsetsChange', { insets, frame: { x: 0, y: 0, width: window.width, height: window.height } });
      }
      if (PICTURE.test(name)) loadPicture(family);
      if (name === MODAL) showModal(family);
      if (SCREEN.test(name) && node.props.stackPresentation === 'transparentModal') showTransparentScreen(family);
      if (name === 'RNCWebView') loadPage(family);
      if (name === 'RNSScreenStack') stacks.set(family, undefined);
      if (INPUT.test(name) && node.props.autoFocus) after(20, family, () => screen.focus(family));
    },
    changed(family: Family, before: Props) {
      const isNew = (key: string) => JSON.stringify(before[key]) !== JSON.stringify(family.node.props[key]);
      if (PICTURE.test(family.name) && isNew('source')) loadPicture(family);
      if (family.name === 'RNCWebView' && isNew('newSource')) loadPage(family);
    },
    removed(family: Family) {
      stacks.delete(family);
      if (family.layer) phone.layers.dismiss(family.layer, isAnimated(family));
    },
    settled() {
      for (const [stack, top] of stacks) settleStack(stack, top);
    },
  };
}
