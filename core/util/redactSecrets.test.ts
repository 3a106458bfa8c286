import { redactSecrets } from './redactSecrets';

const BASE64 = 'iVBORw0KGgo'.repeat(40);

test('passwords, keys, codes, tokens and Base64 pictures are removed', () => {
  const hidden = redactSecrets({
    email: 'budi@a.id',
    password: 'rahasia',
    confirm_new_password: 'rahasia',
    forgotten_password_code: '123456',
    token: 'ExponentPushToken[abc]',
    deep: [{ chat_key: 'rahasia', image: BASE64, id_ads: '4' }],
    text: JSON.stringify({ token_voucher: 'rahasia', a: 1 }),
    address: 'https://a.id/?id=1&token=rahasia&b=2',
  });
  expect(JSON.stringify(hidden)).not.toMatch(/rahasia|123456|Exponent|iVBOR/);
  expect(hidden).toMatchObject({ email: 'budi@a.id', deep: [{ id_ads: '4' }], address: expect.stringContaining('b=2') });
});

test('the status code of a response is kept', () => {
  const response = { code: 500, message: 'Wrong key_name', key_name: 'min', result: null };
  expect(redactSecrets(response)).toEqual(response);
  expect(redactSecrets({ code: '123456' })).toEqual({ code: '[hidden]' });
});

test('a password after a very long word with hyphens is removed', () => {
  expect(redactSecrets(`${'a-'.repeat(50_000)} password=rahasia`)).toMatch(/password=\[hidden\]$/);
});
