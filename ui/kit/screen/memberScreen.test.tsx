import { act, render } from '@testing-library/react-native';
import { Component } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import { authDispatcher } from '@/core/store/auth';
import { appStore } from '@/core/store/store';
import type { Id } from '@/core/util/read';

import { Form } from '../forms/Form';
import type { FormRenderProps } from '../forms/Form';

import { memberScreen } from './memberScreen';
import type { MemberScreenProps } from './memberScreen';

interface Entry {
  name?: string;
}

let form: FormRenderProps<Entry>;

class Probe extends Component<MemberScreenProps> {
  _loadedFor = this.props.userData.id_user ?? 'guest';

  render() {
    return (
      <Form<Entry>>
        {(renderProps) => {
          form = renderProps;
          return <Text>{`${this._loadedFor} ${renderProps.formData.name ?? '-'}`}</Text>;
        }}
      </Form>
    );
  }
}

const Screen = memberScreen(Probe);
/** Signs in this member. Without an id, signs out, so that the app is used by a guest. */
const signIn = (id_user?: Id) => act(() => void appStore.dispatch(authDispatcher.setUserDetail({ id_user })));

test('mounts the screen again when somebody signs in or out', () => {
  signIn();
  const screen = render(
    <Provider store={appStore}>
      <Screen />
    </Provider>,
  );
  screen.getByText('guest -');
  signIn('812');
  screen.getByText('812 -');
  // After a member has signed out, nobody else must see what this member has typed.
  act(() => form.onChange('name')('Raka'));
  signIn();
  screen.getByText('guest -');
  signIn('813');
  screen.getByText('813 -');
});
