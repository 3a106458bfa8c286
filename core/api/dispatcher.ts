import { changeMember } from '@/core/services/changeMember';
import { ErrorReporter } from '@/core/services/errorReporter';
import { NavigationService } from '@/core/services/navigationService';
import { NETWORK_BUSY, settingDispatcher } from '@/core/store/setting';
import { appStore } from '@/core/store/store';
import { withoutSecrets } from '@/core/util/withoutSecrets';

import type { Endpoint } from './endpoint';
import { isAccepted } from './envelope';
import type { ApiEnvelope } from './envelope';

/** The calling screen's state: its loading flag is cleared here when a request fails. */
export type SetScreenState = (change: { isLoading: false }, applied?: () => void) => void;

async function signOutUnknownMember(): Promise<void> {
  try {
    await changeMember();
  } catch (failure) {
    ErrorReporter.notify(failure);
  }
  NavigationService.openSignIn();
}

/**
 * Sends one request and gives its `result`, or the whole answer with `raw`. It rejects when no answer came. When the
 * service refused, the promise stays pending for good: what callers chain behind it is meant for success only.
 */
export function dispatcher<P, R>(
  endpoint: Endpoint<P, R>,
  parameters: P | undefined,
  setState: SetScreenState | undefined,
  raw: true,
): Promise<ApiEnvelope<R>>;
export function dispatcher<P, R>(
  endpoint: Endpoint<P, R>,
  parameters?: P,
  setState?: SetScreenState,
  raw?: false,
): Promise<R>;
export function dispatcher<P, R>(
  endpoint: Endpoint<P, R>,
  parameters?: P,
  setState?: SetScreenState,
  raw?: boolean,
): Promise<R | ApiEnvelope<R>>;
export async function dispatcher<P, R>(
  endpoint: Endpoint<P, R>,
  parameters = {} as P,
  setState?: SetScreenState,
  raw = false,
): Promise<R | ApiEnvelope<R>> {
  let answer: ApiEnvelope<R>;
  try {
    answer = (await endpoint(parameters)).data;
  } catch (failure) {
    ErrorReporter.notify(failure);
    if (setState) setState({ isLoading: false });
    // With nobody to take the failure, every screen shows that the service is busy, until the next network report.
    else if (!raw) appStore.dispatch(settingDispatcher.setNetwork(NETWORK_BUSY));
    throw failure;
  }
  if (raw) return answer;
  if (isAccepted(answer)) return answer.result;

  ErrorReporter.notify(new Error(JSON.stringify(withoutSecrets(answer))));
  setState?.({ isLoading: false }, () => {
    if (answer.message === 'User not found') void signOutUnknownMember();
  });
  return new Promise(() => undefined);
}
