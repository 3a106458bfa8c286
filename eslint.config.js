const { existsSync, readdirSync } = require('node:fs');

const { defineConfig } = require('eslint/config');
const expo = require('eslint-config-expo/flat');

/**
 * Parts of React Native that react-native-web implements only partly, or not at all. core/platform has replacements for
 * them, with `.web` files for browsers.
 */
const INCOMPLETE_ON_WEB = [
  'Alert',
  'RefreshControl',
  'BackHandler',
  'Keyboard',
  'ToastAndroid',
  'TouchableNativeFeedback',
  'Linking',
  'Share',
  'Clipboard',
  'ActionSheetIOS',
  'PermissionsAndroid',
  'Vibration',
];

/** Packages that only core/platform may import. It has `.web` files that do the same in browsers. */
const VENDORS = [
  '@amplitude/*',
  '@bugsnag/*',
  '@react-native-async-storage/*',
  '@react-native-community/*',
  '@react-native-google-signin/*',
  'expo',
  'expo-*',
  'pusher-js',
  'pusher-js/*',
  'qiscus-sdk-core',
  'react-native-branch',
  'react-native-fbsdk-next',
  'react-native-webview',
];

const vendors = (allowed = []) => [
  'error',
  {
    paths: [{ name: 'react-native', importNames: INCOMPLETE_ON_WEB, message: 'Use its replacement in core/platform.' }],
    patterns: [{ group: VENDORS.filter((name) => !allowed.includes(name)), message: 'Only core/platform talks to vendors.' }],
  },
];

const forbidImport = (target, from, message) => ({ target: `./${target}`, from: from.map((folder) => `./${folder}`), message });

/** A feature must not import another one. Features open each other's screens by route name. */
const features = existsSync('features') ? readdirSync('features') : [];
const featureZones = features.map((feature) => ({
  target: `./features/${feature}`,
  from: './features',
  except: [`./${feature}`],
  message: 'What two features need lives in ui/widgets or core.',
}));

/** Each folder of `core` may import only itself and the folders before it. */
const CORE_LAYERS = ['util', 'platform', 'api', 'storage', 'store', 'services'];
const layerZones = CORE_LAYERS.map((layer, index) => ({
  target: `./core/${layer}`,
  from: './core',
  except: CORE_LAYERS.slice(0, index + 1).map((below) => `./${below}`),
  message: `${CORE_LAYERS.join(', ')}: each imports only what stands before it.`,
}));

/** Folders with parts that no screen uses today. To use such a part, first move it to the other parts of its kind. */
const UNUSED = ['ui/unused', 'core/unused', 'features/explore/search/unused'];
const screens = ['app', 'core', 'ui/kit', 'ui/widgets', 'features'].flatMap((target) => [
  forbidImport(target, UNUSED, 'No screen uses this part: move it out of `unused` first.'),
  forbidImport(target, ['ui/index.ts'], 'Take the part from its own file: the index loads them all.'),
]);

module.exports = defineConfig([
  { ignores: ['node_modules', 'dist*', 'android', 'ios', '.expo', 'test-results'] },
  ...expo,
  {
    files: ['**/*.{ts,tsx}'],
    settings: { 'import/resolver': { typescript: { project: './tsconfig.json' } } },
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/ban-ts-comment': 'error',
      // Images and fonts are loaded with `require`.
      '@typescript-eslint/no-require-imports': 'off',
      'react/display-name': 'off',
      'import/order': [
        'error',
        {
          groups: ['builtin', 'external', 'internal', 'parent', 'sibling', 'index'],
          pathGroups: [{ pattern: '@/**', group: 'internal', position: 'before' }],
          'newlines-between': 'always',
          alphabetize: { order: 'asc', caseInsensitive: true },
        },
      ],
    },
  },
  {
    files: ['{app,core,ui,features,gallery}/**/*.{ts,tsx}'],
    ignores: ['**/*.test.ts', '**/*.test.tsx'],
    rules: {
      'no-restricted-imports': vendors(),
      'import/no-restricted-paths': [
        'error',
        {
          zones: [
            forbidImport('core', ['ui', 'features', 'app', 'service', 'gallery'], 'core stands on nothing above it.'),
            forbidImport('ui', ['features', 'app', 'service', 'gallery'], 'ui uses core only.'),
            forbidImport('ui/kit', ['ui/widgets'], 'The kit knows no widgets.'),
            forbidImport('features', ['app', 'service', 'gallery'], 'Features use ui and core.'),
            ...layerZones,
            ...featureZones,
            ...screens,
            forbidImport('app', ['service', 'gallery'], 'The service is never part of the app.'),
          ],
        },
      ],
    },
  },
  { files: ['core/**/*.test.{ts,tsx}'], rules: { 'import/no-restricted-paths': ['error', { zones: layerZones }] } },
  { files: ['core/platform/**/*.{ts,tsx}', '{app,gallery}/index.ts'], rules: { 'no-restricted-imports': 'off' } },
  // Playwright's fixtures call a function named `use`. ESLint takes it for a React hook.
  { files: ['{e2e,phone,test}/**/*.ts'], rules: { 'react-hooks/rules-of-hooks': 'off', 'no-empty-pattern': 'off' } },
  { files: ['test/**/*.js'], languageOptions: { globals: { jest: 'readonly' } } },
]);
