import type QiscusSDK from 'qiscus-sdk-core';

import { AppConfig } from './appConfig';

export type ChatConnection = Pick<QiscusSDK, 'roomAdapter' | 'userAdapter'>;

interface ChatIdentity {
  userId: string;
  key: string;
  name: string;
}

/**
 * Signs in to the hosted chat service. The app hears of new messages through its own realtime channel, so the
 * library's socket and its polling, which would run for as long as the app does, are ended at once.
 */
export async function signInToChat({ key, name, userId }: ChatIdentity): Promise<ChatConnection> {
  const { default: QiscusSDKCore } = await import('qiscus-sdk-core');
  const client = new QiscusSDKCore();
  client.enableRealtime = false;
  // Switched off, the polling would still wake the app twenty times a second. Its loops end where they can't read this.
  Object.defineProperty(client, '_forceEnableSync', {
    get: () => {
      throw new Error('The chat library may not poll');
    },
  });
  const url = AppConfig.chatUrl.replace(/\/$/, '');
  await client.init({
    AppId: AppConfig.qiscusAppId,
    ...(url && { baseURL: url, mqttURL: `${url.replace(/^http/, 'ws')}/mqtt` }),
    withConfig: false,
    enableRealtimeLB: false,
  });
  await client.setUser(userId, key, name);
  clearInterval(client.presensePublisherId);
  await client.closeRealtimeConnection();
  return client;
}
