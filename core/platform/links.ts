import { NativeModules } from 'react-native';

import { isIos } from '@/core/util/system';

/** The data that Branch, the link service, sends for an opened link. The field names are those of Branch. */
export interface BranchLinkData {
  '+clicked_branch_link'?: boolean;
  $deeplink_path?: unknown;
}

// On iOS, Branch waits for this call, so that it doesn't report a link before the app's code has loaded. Call it now, and not
// only in `onLink`, so that Branch looks up the link while the app is starting.
if (isIos && process.env.EXPO_PUBLIC_BRANCH_KEY) NativeModules.RNBranch?.notifyNativeToInit();

/**
 * Calls the listener for each opened link, including the one that started the app. In a build without a key for Branch, the
 * listener is never called.
 */
export function onLink(listener: (parameters: BranchLinkData | undefined) => void): void {
  if (!process.env.EXPO_PUBLIC_BRANCH_KEY) return;
  import('react-native-branch')
    .then(({ default: branch }) => {
      let hasReceivedLink = false;
      const handleLink = ({ params }: { params?: BranchLinkData }) => {
        hasReceivedLink = true;
        listener(params);
      };
      // By default, `react-native-branch` first requests the link that started the app, and only then listens for links. A
      // link that is opened in between would be lost. So listen first.
      const options = { checkCachedEvents: false, onOpenComplete: handleLink };
      branch.subscribe(options);
      return NativeModules.RNBranch.redeemInitSessionResult().then((firstLink: Parameters<typeof handleLink>[0] | null) => {
        if (firstLink && !hasReceivedLink) handleLink(firstLink);
      });
    })
    // If the native code of `react-native-branch` is missing, the app ignores links.
    .catch(() => undefined);
}
