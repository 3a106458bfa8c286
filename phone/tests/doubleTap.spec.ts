import { expect } from '@playwright/test';

import { test } from '../fixtures';

test('the second tap of a double tap presses nothing on the next screen', async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  await phone.waitFor('Artist Spotlight');
  await phone.open('SettingScreen');
  await phone.open('FeedbackScreen');
  await phone.waitForIdle();
  const time = Date.now();
  const tapBack = () => phone.touch(phone.screen.touchable(phone.screen.find('Kembali')!)!, time);
  await tapBack();
  await phone.waitForRoute('SettingScreen');
  await tapBack();
  await phone.waitForIdle();
  expect(phone.route).toBe('SettingScreen');
  await phone.press('Kembali');
  await phone.waitForRoute('ExploreScreen');
});

test('a double tap on another tab leads to the first screen of this tab', async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  await phone.waitFor('Artist Spotlight');
  await phone.open('LikesScreen', { idTimeline: '9001' });
  await phone.press('Profile');
  await phone.waitForRoute('ProfileScreen');
  await phone.press('Home', 2);
  await phone.waitForRoute('ExploreScreen');
});
