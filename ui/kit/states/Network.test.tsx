import { act, render } from '@testing-library/react-native';
import { AccessibilityInfo, Text } from 'react-native';
import { Provider } from 'react-redux';

import { NETWORK_OFFLINE, settingDispatcher } from '@/core/store/setting';
import { appStore } from '@/core/store/store';

import { Network } from './Network';

test('VoiceOver says why the content of the screen has disappeared when the phone goes offline', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockReturnValue();
  render(
    <Provider store={appStore}>
      <Network>
        <Text>Isi</Text>
      </Network>
    </Provider>,
  );
  expect(announce).not.toHaveBeenCalled();
  act(() => void appStore.dispatch(settingDispatcher.setNetwork(NETWORK_OFFLINE)));
  expect(announce.mock.calls.map(([words]) => words)).toEqual([expect.stringContaining('You seem to be offline')]);
});
