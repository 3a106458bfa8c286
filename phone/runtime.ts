import { performance } from 'node:perf_hooks';

import { reactModules } from './native/react';
import type { System } from './system';
import type { Props, ShadowNode } from './tree';

/** The longest time that a task may wait, in milliseconds. The index is the task's priority. */
const PRIORITY_TIMEOUTS_MS = [0, 0, 250, 5000, 10_000, 300_000];

interface Task {
  callback?: (isLate: boolean) => unknown;
  due: number;
}

/** Simulates React Native's scheduler (RuntimeScheduler_Modern.cpp). */
function scheduler(phone: System) {
  const tasks: Task[] = [];
  let isAwake = false;

  const next = () => {
    while (tasks[0] && !tasks[0].callback) tasks.shift();
    return tasks[0];
  };
  const wake = () => {
    if (!isAwake) setImmediate(run);
    isAwake = true;
  };
  const put = (task: Task) => {
    const later = tasks.findIndex(({ due }) => due > task.due);
    tasks.splice(later < 0 ? tasks.length : later, 0, task);
    wake();
  };
  function run() {
    isAwake = false;
    const task = next();
    if (!task) return;
    tasks.shift();
    const { callback, due } = task;
    task.callback = undefined;
    const rest = phone.task(() => callback?.(due <= performance.now()));
    if (typeof rest === 'function') {
      task.callback = rest as Task['callback'];
      put(task);
    }
    if (next()) wake();
  }
  const schedule = (priority: number, callback: Task['callback']) => {
    const task = { callback, due: performance.now() + PRIORITY_TIMEOUTS_MS[priority]! };
    put(task);
    return task;
  };
  const cancel = (task: Task) => void (task.callback = undefined);
  return { schedule, cancel };
}

const DEFAULT_PRIORITY = 32;
const PRIORITIES = {
  unstable_DiscreteEventPriority: 2,
  unstable_ContinuousEventPriority: 8,
  unstable_DefaultEventPriority: DEFAULT_PRIORITY,
};
const DISCRETE = /^top(Touch(Start|End|Cancel)|Click|Change|KeyPress|Focus|Blur|SubmitEditing|EndEditing)$/;
const CONTINUOUS = /^top(TouchMove|Scroll)/;

type EventHandler = (instance: unknown, type: string, payload: object) => void;

/** Simulates the native side of React Native's renderer (UIManagerBinding.cpp). */
function userInterface(phone: System) {
  const { screen } = phone;
  let handle: EventHandler = () => undefined;
  let priority = DEFAULT_PRIORITY;
  screen.send = (family, type, payload = {}) =>
    phone.later(() => {
      if (family.isRemoved) return;
      const { instance, tag } = family.node;
      priority = DISCRETE.test(type) ? 2 : CONTINUOUS.test(type) ? 8 : DEFAULT_PRIORITY;
      handle(instance, type, { ...payload, target: tag });
      priority = DEFAULT_PRIORITY;
    });
  return {
    createNode: (tag: number, name: string, rootTag: number, props: Props | null, instance: unknown): ShadowNode => ({
      tag,
      name,
      rootTag,
      instance,
      props: props ?? {},
      children: [],
    }),
    cloneNodeWithNewChildren: (node: ShadowNode) => ({ ...node, children: [] }),
    cloneNodeWithNewProps: (node: ShadowNode, props: Props) => ({ ...node, props: { ...node.props, ...props } }),
    cloneNodeWithNewChildrenAndProps: (node: ShadowNode, props: Props) => ({
      ...node,
      children: [],
      props: { ...node.props, ...props },
    }),
    appendChild: (parent: ShadowNode, child: ShadowNode) => void parent.children.push(child),
    createChildSet: () => [],
    appendChildToSet: (children: ShadowNode[], node: ShadowNode) => void children.push(node),
    completeRoot: (rootTag: number, children: ShadowNode[]) => screen.commit(rootTag, children),
    registerEventHandler: (handler: EventHandler) => void (handle = handler),
    setIsJSResponder: () => undefined,
    dispatchCommand: (node: ShadowNode, command: string, args: readonly unknown[]) => {
      const family = screen.familyOf(node);
      if (family) screen.command(family, command, args);
    },
    configureNextLayoutAnimation: (_config: unknown, done: () => void) => phone.after(300, done),
    findShadowNodeByTag_DEPRECATED: (tag: number) => screen.families.get(tag)?.node ?? null,
    unstable_getCurrentEventPriority: () => priority,
    ...PRIORITIES,
  };
}

/** Installs the global functions and native modules that React Native provides before the app's code runs. */
export function installRuntime(phone: System) {
  const { screen, globals } = phone;
  const { cancel, schedule } = scheduler(phone);
  const now = () => performance.now();
  const callable = new Map<string, () => { emit: (name: string, payload: unknown) => void }>();
  const timer =
    (repeats: boolean) =>
    (task: (...given: unknown[]) => void, delay: unknown, ...given: unknown[]) =>
      phone.startTimer(() => task(...given), Math.max(0, Number(delay) || 0), repeats);
  const stopTimer = (id: number) => phone.stopTimer(id);
  const { links, modules, network } = reactModules(phone);

  const nativeModules: Record<string, object | null> = {
    ...modules,
    // Modules that React Native implements in C++.
    NativeMicrotasksCxx: { queueMicrotask: (task: () => void) => queueMicrotask(() => phone.task(task)) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (task: (deadline: object) => void) =>
        schedule(5, () => task({ didTimeout: false, timeRemaining: () => 50 })),
      cancelIdleCallback: cancel,
    },
    NativePerformanceCxx: { now },
    NativeDOMCxx: {
      linkRootNode: (rootTag: number, instance: unknown) => screen.rootOf(rootTag, instance),
      getBoundingClientRect: (node: ShadowNode) => [...screen.positionOf(node), ...screen.frameOf(node).slice(2)],
      measure: (node: ShadowNode, done: (...box: number[]) => void) => done(...screen.frameOf(node), ...screen.positionOf(node)),
      measureInWindow: (node: ShadowNode, done: (...box: number[]) => void) =>
        done(...screen.positionOf(node), ...screen.frameOf(node).slice(2)),
      setNativeProps: () => undefined,
    },
  };
  const moduleOf = (name: string) => {
    if (!(name in nativeModules)) phone.addProblem(`phone/ doesn't simulate the native module ${name}`);
    return nativeModules[name] ?? null;
  };

  Object.assign(globals, {
    RN$Bridgeless: true,
    RN$handleException: (error: unknown) => {
      if (!phone.isReady) phone.addProblem(String(error));
      return !phone.isReady;
    },
    RN$registerCallableModule: (name: string, make: () => { emit: () => void }) => void callable.set(name, make),
    nativePerformanceNow: now,
    // React Native calls this for each line in the app's log. The level is 2 for warnings and 3 for errors.
    nativeLoggingHook: (text: string, level: number) =>
      level > 1 && phone.addProblem(`the app has printed a warning or an error: "${text}"`),
    setTimeout: timer(false),
    setInterval: timer(true),
    requestAnimationFrame: (task: (time: number) => void) => phone.startTimer(() => task(now()), 0, false),
    clearTimeout: stopTimer,
    clearInterval: stopTimer,
    cancelAnimationFrame: stopTimer,
    nativeRuntimeScheduler: {
      unstable_scheduleCallback: schedule,
      unstable_cancelCallback: cancel,
      unstable_shouldYield: () => false,
      unstable_requestPaint: () => undefined,
      unstable_now: now,
      unstable_ImmediatePriority: 1,
      unstable_UserBlockingPriority: 2,
      unstable_NormalPriority: 3,
      unstable_LowPriority: 4,
      unstable_IdlePriority: 5,
    },
    nativeFabricUIManager: userInterface(phone),
    // React Native calls these two functions only for views of older libraries. The app contains no such views.
    RN$LegacyInterop_UIManager_getConstants: () => ({ ViewManagerNames: [], LazyViewManagersEnabled: true }),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    nativeModuleProxy: new Proxy(
      {},
      { get: (_target, name) => (typeof name === 'string' && name !== '__esModule' ? moduleOf(name) : undefined) },
    ),
  });

  return {
    links,
    network,
    emit: (name: string, payload?: unknown) => phone.later(() => callable.get('RCTDeviceEventEmitter')?.().emit(name, payload)),
  };
}
