const { existsSync, readdirSync } = require('node:fs');

const { defineConfig } = require('eslint/config');
const expo = require('eslint-config-expo/flat');

/**
 * Parts of React Native that react-native-web implements only partly, or not at all. core/platform has replacements for
 * those that the app needs.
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

/**
 * Packages that only core/platform may import. Many of them don't work in browsers. There, the `.web` files of core/platform
 * are used instead.
 */
const PLATFORM_PACKAGES = [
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

const RESTRICTED_IMPORTS = [
  'error',
  {
    paths: [
      {
        name: 'react-native',
        importNames: INCOMPLETE_ON_WEB,
        message: 'This does not fully work in browsers. Use the replacement in core/platform, or add one there.',
      },
    ],
    patterns: [
      {
        group: PLATFORM_PACKAGES,
        message: 'Only core/platform may import this package. Use the functions of core/platform instead.',
      },
    ],
  },
];

const forbidImport = (target, from, message) => ({ target: `./${target}`, from: from.map((folder) => `./${folder}`), message });

/** A feature must not import another one. Features open each other's screens by route name. */
const features = existsSync('features') ? readdirSync('features') : [];
const featureZones = features.map((feature) => ({
  target: `./features/${feature}`,
  from: './features',
  except: [`./${feature}`],
  message: 'A feature may not import another feature. Move the shared code to ui/widgets or core.',
}));

/** The folders of `core`. Each of them may import only itself and the folders before it in this list. */
const CORE_LAYERS = ['util', 'platform', 'api', 'storage', 'store', 'services'];
const layerZones = CORE_LAYERS.map((layer, index) => ({
  target: `./core/${layer}`,
  from: './core',
  except: CORE_LAYERS.slice(0, index + 1).map((below) => `./${below}`),
  message: `Inside core, core/${layer} may only import these folders: ${CORE_LAYERS.slice(0, index + 1).join(', ')}.`,
}));

/** Folders with code that no screen uses today. To use a component from there, first move its file to another folder. */
const UNUSED = ['ui/unused', 'core/unused', 'features/explore/search/unused'];
const screens = ['app', 'core', 'ui/kit', 'ui/widgets', 'features'].flatMap((target) => [
  forbidImport(target, UNUSED, 'This folder is for unused code. Move the file out of it before you import it.'),
  forbidImport(target, ['ui/index.ts'], 'Import the component from its own file. ui/index.ts would load all components.'),
]);

/** Methods that other components may call, although their names begin with `_`. */
const PUBLIC_DESPITE_UNDERSCORE = ['_fadeIn', '_show', '_doAction'];

/** Private members of a class begin with `_`, in all classes. So the keywords `private` and `protected` aren't needed. */
const PRIVATE_MEMBERS = [
  'error',
  {
    selector:
      ':matches(PropertyDefinition, MethodDefinition[kind!="constructor"], TSParameterProperty)[accessibility=/^(private|protected)$/]',
    message: 'Begin the names of private members with `_`, and leave out the keyword.',
  },
  {
    selector: `MemberExpression[object.type!=/^(ThisExpression|Super)$/][property.name=/^_(?!_)/]:not([property.name=/^(${PUBLIC_DESPITE_UNDERSCORE.join('|')})$/])`,
    message: 'This member is private. Only its own class and subclasses may use it, through `this`.',
  },
];

module.exports = defineConfig([
  { ignores: ['node_modules', 'dist*', 'android', 'ios', '.expo', 'test-results'] },
  ...expo,
  {
    files: ['**/*.{ts,tsx}'],
    settings: { 'import/resolver': { typescript: { project: './tsconfig.json' } } },
    // `no-floating-promises` needs to know the types.
    languageOptions: { parserOptions: { projectService: true } },
    rules: {
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/ban-ts-comment': 'error',
      // Allow `require`, because images and fonts are loaded with it.
      '@typescript-eslint/no-require-imports': 'off',
      // TypeScript already checks this, and the rule makes ESLint much slower.
      'import/namespace': 'off',
      'react/display-name': 'off',
      'no-restricted-syntax': PRIVATE_MEMBERS,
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
      'no-restricted-imports': RESTRICTED_IMPORTS,
      'import/no-restricted-paths': [
        'error',
        {
          zones: [
            forbidImport('core', ['ui', 'features', 'app', 'service', 'gallery'], 'core may only import core.'),
            forbidImport('ui', ['features', 'app', 'service', 'gallery'], 'ui may only import ui and core.'),
            forbidImport('ui/kit', ['ui/widgets'], 'ui/kit may only import ui/kit and core.'),
            forbidImport('features', ['app', 'service', 'gallery'], 'A feature may only import its own files, ui and core.'),
            ...layerZones,
            ...featureZones,
            ...screens,
            forbidImport('app', ['service', 'gallery'], 'The app may not contain the local service or the gallery.'),
          ],
        },
      ],
    },
  },
  { files: ['core/**/*.test.{ts,tsx}'], rules: { 'import/no-restricted-paths': ['error', { zones: layerZones }] } },
  { files: ['core/platform/**/*.{ts,tsx}', '{app,gallery}/index.ts'], rules: { 'no-restricted-imports': 'off' } },
  // Turn off the rule for React hooks. Playwright's fixtures call a function named `use`, which ESLint takes for a hook.
  { files: ['{e2e,phone,test}/**/*.ts'], rules: { 'react-hooks/rules-of-hooks': 'off', 'no-empty-pattern': 'off' } },
  { files: ['test/**/*.js'], languageOptions: { globals: { jest: 'readonly' } } },
]);
