import { NativeModules } from 'react-native';

import { isIos } from '@/core/util/system';

/** What the link service knows about an opened link, under its own names. */
export interface LinkParameters {
  '+clicked_branch_link'?: boolean;
  '$deeplink_path'?: unknown;
}

// On iOS the link service waits for this, or it would tell what a link means before anybody hears it. It does so for guests,
// too: it counts them, and keeps the link that brought them until they have signed in.
if (isIos && process.env.EXPO_PUBLIC_BRANCH_KEY) NativeModules.RNBranch?.notifyNativeToInit();

/** Hears every opened link, also the one that started the app. A build without the link service's key hears none. */
export function onLink(listener: (parameters: LinkParameters | undefined) => void): void {
  if (!process.env.EXPO_PUBLIC_BRANCH_KEY) return;
  import('react-native-branch')
    .then(({ default: branch }) => {
      let isHeard = false;
      const hear = ({ params }: { params?: LinkParameters }) => {
        isHeard = true;
        listener(params);
      };
      // By itself the library asks first and listens then: what the service says in between would be lost.
      const options = { checkCachedEvents: false, onOpenComplete: hear };
      branch.subscribe(options);
      return NativeModules.RNBranch.redeemInitSessionResult().then((known: Parameters<typeof hear>[0] | null) => {
        if (known && !isHeard) hear(known);
      });
    })
    // A phone without the native part runs the app without links.
    .catch(() => undefined);
}
