import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { clientHttp } from '@/core/api/clientHttp';

import { RecoveryCode } from './RecoveryCode';

test('in the older design, sends the whole code after the last digit', async () => {
  const post = jest.spyOn(clientHttp, 'post').mockResolvedValue({ status: 200, data: { code: 200 } });
  const navigateTo = jest.fn();
  const getEmail = () => 'raka@velumo.test';
  const screenProps = { isLoading: false, setLoading: jest.fn(), navigateTo };
  render(<RecoveryCode isLegacy label="Recovery Code" getEmail={getEmail} {...screenProps} />);
  const field = screen.getByLabelText('Kode 6 angka');
  fireEvent.changeText(field, '12345');
  await act(async () => fireEvent.changeText(field, '123456'));
  expect(post.mock.calls.map(([, body]) => body)).toEqual([{ email: getEmail(), forgotten_password_code: '123456' }]);
  expect(navigateTo).toHaveBeenCalledWith('ResetPasswordScreen', { forgotten_password_code: '123456' });
});
