import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { readJourney } from '@/core/api/records/journey';
import * as pages from '@/core/services/pagePreviewLoader';
import { authDispatcher } from '@/core/store/auth';
import { appStore } from '@/core/store/store';

import ProfileAddVideoScreen from './ProfileAddVideoScreen';

const Stack = createNativeStackNavigator();

test('a form that is opened again while the URL is still being checked starts with the new values', async () => {
  jest.useFakeTimers();
  appStore.dispatch(authDispatcher.setUserDetail({ id_user: '812' }));
  jest.spyOn(pages, 'checkPage').mockReturnValue(new Promise(() => undefined));
  const video = { ...readJourney({ id_journey: '7', title: 'Sesi teras' }), videoUrl: 'https://video.id' };
  const openForm = () =>
    render(
      <Provider store={appStore}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Form" component={ProfileAddVideoScreen} initialParams={{ initialValues: video }} />
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>,
    );
  const form = openForm();
  fireEvent.changeText(form.getByLabelText('Judul Video'), 'Sesi malam');
  await act(async () => fireEvent.press(form.getByText('Upload')));
  form.unmount();
  openForm().getByDisplayValue('Sesi malam');
});
