import { readdirSync } from 'node:fs';
import { join } from 'node:path';

type Component = abstract new (...properties: never[]) => unknown;

/** The exports that only one of two modules has, or that can't stand in for each other. */
type Mismatch<Phone, Browser> = {
  [Name in keyof Phone | keyof Browser]: Name extends keyof Phone & keyof Browser
    ? Phone[Name] extends Component
      ? never
      : Browser[Name] extends Phone[Name]
        ? never
        : Name
    : Name;
}[keyof Phone | keyof Browser];

/** The type check fails here, and names the export, when a port and its browser twin have grown apart. */
function agree<Phone, Browser>(..._mismatch: [Mismatch<Phone, Browser>] extends [never] ? [] : [Mismatch<Phone, Browser>]) {}

agree<typeof import('./alert'), typeof import('./alert.web')>();
agree<typeof import('./analytics'), typeof import('./analytics.web')>();
agree<typeof import('./assets'), typeof import('./assets.web')>();
agree<typeof import('./backButton'), typeof import('./backButton.web')>();
agree<typeof import('./cacheFiles'), typeof import('./cacheFiles.web')>();
agree<typeof import('./datePicker'), typeof import('./datePicker.web')>();
agree<typeof import('./documents'), typeof import('./documents.web')>();
agree<typeof import('./growingText'), typeof import('./growingText.web')>();
agree<typeof import('./identity'), typeof import('./identity.web')>();
agree<typeof import('./keyValue'), typeof import('./keyValue.web')>();
agree<typeof import('./keyboard'), typeof import('./keyboard.web')>();
agree<typeof import('./links'), typeof import('./links.web')>();
agree<typeof import('./mouseAndKeys'), typeof import('./mouseAndKeys.web')>();
agree<typeof import('./network'), typeof import('./network.web')>();
agree<typeof import('./outside'), typeof import('./outside.web')>();
agree<typeof import('./picture'), typeof import('./picture.web')>();
agree<typeof import('./pictures'), typeof import('./pictures.web')>();
agree<typeof import('./push'), typeof import('./push.web')>();
agree<typeof import('./refreshControl'), typeof import('./refreshControl.web')>();
agree<typeof import('./releaseChannel'), typeof import('./releaseChannel.web')>();
agree<typeof import('./reports'), typeof import('./reports.web')>();
agree<typeof import('./screenArrival'), typeof import('./screenArrival.web')>();
agree<typeof import('./scrolledContent'), typeof import('./scrolledContent.web')>();
agree<typeof import('./share'), typeof import('./share.web')>();
agree<typeof import('./sheetName'), typeof import('./sheetName.web')>();
agree<typeof import('./sound'), typeof import('./sound.web')>();
agree<typeof import('./splash'), typeof import('./splash.web')>();
agree<typeof import('./storeReview'), typeof import('./storeReview.web')>();
agree<typeof import('./swipeArea'), typeof import('./swipeArea.web')>();
agree<typeof import('../util/system'), typeof import('../util/system.web')>();
agree<typeof import('./toast'), typeof import('./toast.web')>();
agree<typeof import('./tracking'), typeof import('./tracking.web')>();
agree<typeof import('./updates'), typeof import('./updates.web')>();
agree<typeof import('./video'), typeof import('./video.web')>();
agree<typeof import('./webPage'), typeof import('./webPage.web')>();
agree<typeof import('./webView'), typeof import('./webView.web')>();

// The bundler looks for `x.web.ts`, `x.ts`, `x.web.tsx`, in this order: beside an `x.ts`, nobody finds an `x.web.tsx`.
it.each(['app', 'core', 'features', 'ui'])('every browser twin in %s has the ending of its port', (room) => {
  const files = readdirSync(join(__dirname, '../..', room), { recursive: true, encoding: 'utf8' });
  const lost = files.filter((file) => file.includes('.web.') && !files.includes(file.replace('.web.', '.')));
  expect(lost).toEqual([]);
});
