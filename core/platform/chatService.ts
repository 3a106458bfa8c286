import type QiscusSDK from 'qiscus-sdk-core';

import { AppConfig } from './appConfig';

export type ChatConnection = Pick<QiscusSDK, 'roomAdapter' | 'userAdapter'>;

interface ChatIdentity {
  userId: string;
  key: string;
  name: string;
}

/**
 * Signs in to the hosted chat service. Stops the socket and the polling of the chat library, because the app receives new
 * messages through its own live events.
 */
export async function signInToChat({ key, name, userId }: ChatIdentity): Promise<ChatConnection> {
  const { default: QiscusSDKCore } = await import('qiscus-sdk-core');
  const client = new QiscusSDKCore();
  client.enableRealtime = false;
  // The chat library's timers wake the app twenty times a second, even if polling is switched off. Only an error stops them.
  // So throw an error when they read this property.
  Object.defineProperty(client, '_forceEnableSync', {
    get: () => {
      throw new Error('The chat library may not poll');
    },
  });
  const url = AppConfig.chatUrl.replace(/\/$/, '');
  await client.init({
    AppId: AppConfig.qiscusAppId,
    ...(url && { baseURL: url }),
    withConfig: false,
    enableRealtimeLB: false,
  });
  await client.setUser(userId, key, name);
  clearInterval(client.presensePublisherId);
  await client.closeRealtimeConnection();
  return client;
}
