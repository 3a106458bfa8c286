import { setTimeout as pause } from 'node:timers/promises';

import { expect } from '@playwright/test';

import { test } from '../fixtures';

const OFFLINE = 'You seem to be offline';

test('a phone that wakes up and first calls itself offline covers nothing; a loss that lasts is told', async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  const tell = (isConnected: boolean) =>
    phone.emit('netInfo.networkStatusDidChange', { type: isConnected ? 'wifi' : 'none', isConnected, details: null, isInternetReachable: isConnected });
  await phone.sees('Artist Spotlight');
  await phone.leaveApp();
  phone.returnToApp();
  tell(false);
  await pause(800);
  expect(phone.screen.find(OFFLINE)).toBeUndefined();
  tell(true);
  await phone.calm();
  tell(false);
  await phone.sees(OFFLINE);
});
