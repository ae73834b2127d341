/**
 * Starts the app as a phone does, without a phone: `node startPhone.mjs BUNDLE` runs a bundle, whose source map lies
 * beside it, with React Native's own JavaScript, and plays the native side. The first page has to appear, and the code
 * of every other one has to load.
 */
import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { clearInterval, clearTimeout, setImmediate, setInterval, setTimeout } from 'node:timers';
import { TextEncoder } from 'node:util';
import { runInNewContext, runInThisContext } from 'node:vm';

const { argv, exit } = process;
const { error: tell } = console;
const code = readFileSync(argv[2], 'utf8');

/** Tells places in the bundle as lines of the app's files. */
const fail = ({ stack }) => {
  const map = new SourceMap(JSON.parse(readFileSync(`${argv[2]}.map`, 'utf8')));
  const lines = stack.replace(/\bbundle:(\d+):(\d+)/g, (place, line, column) => {
    const { originalSource, originalLine } = map.findEntry(line - 1, column - 1);
    return originalSource ? `${originalSource.slice(1)}:${originalLine + 1}` : place;
  });
  tell(lines.replace(/\n.*\/metro-runtime\/.*/g, ''));
  exit(1);
};
process.on('uncaughtException', fail);
Error.stackTraceLimit = 30;

function nothing() {
  return {};
}

/** A native module or object whose functions all exist and do nothing, but for the `known` ones. */
const idle = (known = {}) =>
  new Proxy(known, {
    get: (_, name) => {
      if (name in known || name === 'then' || typeof name === 'symbol') return known[name];
      return name.endsWith('Async') ? async () => null : nothing;
    },
  });

const size = { width: 390, height: 844, scale: 3, fontScale: 1 };
const link = { getInitialURL: async () => null };
const known = {
  DeviceInfo: { getConstants: () => ({ Dimensions: { window: size, screen: size } }) },
  IntentAndroid: link,
  LinkingManager: link,
  NativeMicrotasksCxx: { queueMicrotask },
  RNCAsyncStorage: { multiGet: (_keys, done) => done(null, []) },
};
/** Of these the app takes what stands in for them. */
const absent = [
  'ExpoGo',
  'EXDevLauncher',
  'NativePerformanceCxx',
  'PlatformLocalStorage',
  'RNC_AsyncSQLiteDBStorage',
];
const moduleOf = (name) => (absent.includes(name) ? null : idle(known[name]));
const modules = new Proxy({}, { get: (_, name) => moduleOf(name) });

let drawn = [];
const view = (props, children = []) => ({ props, children });
const allOf = (views) => views.flatMap((each) => [each, ...allOf(each.children)]);
const draw = (views) => {
  drawn = allOf(views);
  if (drawn.some(({ props }) => props.testID === 'start-playing-button')) setImmediate(loadPages);
};

/** Loads whatever the app loads only when it is first needed. */
const loadPages = () => {
  const loaded = [...code.matchAll(/^__d\((.*?)^\},\d+,\[(.*?)\]/gms)].flatMap(([, module, needed]) => {
    const places = module.matchAll(/\(_dependencyMap\[(\d+)\], _dependencyMap\.paths/g);
    return Array.from(places, ([, at]) => needed.split(',')[at]);
  });
  if (loaded.length === 0) throw new Error('No other page was found in the bundle. Has its form changed?');
  for (const id of loaded) globalThis.__r(Number(id));
  exit();
};

// What Node has beyond a phone's engine would hide that it is missing there.
const engine = runInNewContext('Object.getOwnPropertyNames(globalThis)');
for (const name of Object.getOwnPropertyNames(globalThis))
  if (!engine.includes(name)) delete globalThis[name];
const { Collator, DateTimeFormat, NumberFormat } = Intl;

Object.assign(globalThis, {
  setTimeout,
  clearTimeout,
  setInterval,
  clearInterval,
  TextEncoder,
  Intl: { Collator, DateTimeFormat, NumberFormat },
  HermesInternal: idle({ hasPromise: () => true }),
  requestAnimationFrame: (frame) => setTimeout(frame, 16),
  nativeLoggingHook() {},
  RN$Bridgeless: true,
  RN$handleException: fail,
  RN$registerCallableModule() {},
  RN$LegacyInterop_UIManager_getConstants: nothing,
  RN$LegacyInterop_UIManager_getConstantsForViewManager() {},
  __turboModuleProxy: moduleOf,
  nativeModuleProxy: modules,
  __workletsModuleProxy: idle(),
  __reanimatedModuleProxy: idle({ getSettledUpdates: () => [] }),
  expo: idle({ modules, getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }) }),
  nativeFabricUIManager: idle({
    createNode: (_tag, _name, _root, props) => view(props),
    cloneNode: (old) => ({ ...old }),
    cloneNodeWithNewChildren: ({ props }, children) => view(props, children),
    cloneNodeWithNewProps: (old, props) => view({ ...old.props, ...props }, old.children),
    cloneNodeWithNewChildrenAndProps: (old, ...news) =>
      view({ ...old.props, ...news.at(-1) }, news.find(Array.isArray)),
    appendChild: (parent, child) => parent.children.push(child),
    createChildSet: () => [],
    appendChildToSet: (set, child) => set.push(child),
    completeRoot: (_root, views) => draw(views),
  }),
});

setTimeout(() => {
  const texts = drawn.flatMap(({ props }) => props.text ?? []);
  throw new Error(
    `The first page did not appear within a minute. On screen: ${texts.join(' | ') || 'nothing'}`,
  );
}, 60_000);
setImmediate(() => {
  runInThisContext(code, { filename: 'bundle' });
  globalThis.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {} });
});
