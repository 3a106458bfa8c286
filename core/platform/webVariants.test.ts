import { readdirSync } from 'node:fs';
import { join } from 'node:path';

type Component = abstract new (...properties: never[]) => unknown;

/** The exports that are missing in a module or in its `.web` version, or whose types aren't compatible. */
type Mismatch<Phone, Browser> = {
  [Name in keyof Phone | keyof Browser]: Name extends keyof Phone & keyof Browser
    ? Phone[Name] extends Component
      ? never
      : Browser[Name] extends Phone[Name]
        ? never
        : Name
    : Name;
}[keyof Phone | keyof Browser];

/**
 * Causes a type error if a module and its `.web` version have different exports. The error message contains the names of
 * these exports.
 */
function expectSameExports<Phone, Browser>(
  ..._mismatch: [Mismatch<Phone, Browser>] extends [never] ? [] : [Mismatch<Phone, Browser>]
) {}

expectSameExports<typeof import('./alert'), typeof import('./alert.web')>();
expectSameExports<typeof import('./analytics'), typeof import('./analytics.web')>();
expectSameExports<typeof import('./assets'), typeof import('./assets.web')>();
expectSameExports<typeof import('./backButton'), typeof import('./backButton.web')>();
expectSameExports<typeof import('./cacheFiles'), typeof import('./cacheFiles.web')>();
expectSameExports<typeof import('./datePicker'), typeof import('./datePicker.web')>();
expectSameExports<typeof import('./documents'), typeof import('./documents.web')>();
expectSameExports<typeof import('./autoGrowStyle'), typeof import('./autoGrowStyle.web')>();
expectSameExports<typeof import('./identity'), typeof import('./identity.web')>();
expectSameExports<typeof import('./keepScreenOn'), typeof import('./keepScreenOn.web')>();
expectSameExports<typeof import('./keyValue'), typeof import('./keyValue.web')>();
expectSameExports<typeof import('./keyboard'), typeof import('./keyboard.web')>();
expectSameExports<typeof import('./links'), typeof import('./links.web')>();
expectSameExports<typeof import('./desktopInput'), typeof import('./desktopInput.web')>();
expectSameExports<typeof import('./network'), typeof import('./network.web')>();
expectSameExports<typeof import('./systemBrowser'), typeof import('./systemBrowser.web')>();
expectSameExports<typeof import('./picture'), typeof import('./picture.web')>();
expectSameExports<typeof import('./photos'), typeof import('./photos.web')>();
expectSameExports<typeof import('./push'), typeof import('./push.web')>();
expectSameExports<typeof import('./refreshControl'), typeof import('./refreshControl.web')>();
expectSameExports<typeof import('./releaseChannel'), typeof import('./releaseChannel.web')>();
expectSameExports<typeof import('./reports'), typeof import('./reports.web')>();
expectSameExports<typeof import('./screenReader'), typeof import('./screenReader.web')>();
expectSameExports<typeof import('./screenTransition'), typeof import('./screenTransition.web')>();
expectSameExports<typeof import('./scrolledContent'), typeof import('./scrolledContent.web')>();
expectSameExports<typeof import('./share'), typeof import('./share.web')>();
expectSameExports<typeof import('./dialogLabel'), typeof import('./dialogLabel.web')>();
expectSameExports<typeof import('./sound'), typeof import('./sound.web')>();
expectSameExports<typeof import('./splash'), typeof import('./splash.web')>();
expectSameExports<typeof import('./storeReview'), typeof import('./storeReview.web')>();
expectSameExports<typeof import('./swipeArea'), typeof import('./swipeArea.web')>();
expectSameExports<typeof import('../util/system'), typeof import('../util/system.web')>();
expectSameExports<typeof import('./toast'), typeof import('./toast.web')>();
expectSameExports<typeof import('./tracking'), typeof import('./tracking.web')>();
expectSameExports<typeof import('./updates'), typeof import('./updates.web')>();
expectSameExports<typeof import('./video'), typeof import('./video.web')>();
expectSameExports<typeof import('./webPage'), typeof import('./webPage.web')>();
expectSameExports<typeof import('./webView'), typeof import('./webView.web')>();

// The bundler looks for `x.web.ts`, `x.ts` and `x.web.tsx`, in this order. If there is an `x.ts`, it never finds
// `x.web.tsx`.
it.each(['app', 'core', 'features', 'ui'])(
  'every `.web` file in %s has the same extension as its version for phones',
  (folder) => {
    const files = readdirSync(join(__dirname, '../..', folder), { recursive: true, encoding: 'utf8' });
    const mismatched = files.filter((file) => file.includes('.web.') && !files.includes(file.replace('.web.', '.')));
    expect(mismatched).toEqual([]);
  },
);
