import { ticketPrice } from './ticketPrice';

const price = (normal_price: number, discount_price: number, discount = '20%') => ({ currency: 'IDR', normal_price, discount_price, discount });

test.each([
  ['without a voucher', price(50000, 40000), undefined, { toPay: 40000, discount: '20%', saving: 10000 }],
  ['a quarter off', price(50000, 40000), 25, { toPay: 30000, off: 10000, discount: '40%', saving: 20000 }],
  ['all decimals', price(80, 28), 50, { toPay: 14, off: 14, discount: '82.5%', saving: 66 }],
  ['no more decimals than there are', price(100000, 90000), 50, { toPay: 45000, discount: '55%' }],
  ['all of it', price(50000, 40000), 100, { toPay: 0, off: 40000, discount: '100%', saving: 50000 }],
  ['a session that is free anyway', price(0, 0, ''), 50, { toPay: 0, off: 0, discount: '', saving: 0 }],
])('%s', (_name, listed, amount_discount, expected) => {
  const voucher = amount_discount === undefined ? undefined : { amount_discount };
  expect(ticketPrice(listed, voucher)).toMatchObject(expected);
});

test.each([
  ['a voucher of unknown worth', price(50000, 40000), {}],
  ['a price that nobody can read', { currency: 'IDR', discount: '20%' }, undefined],
  ['no price at all', undefined, { amount_discount: 100 }],
])('%s leaves open what is to be paid', (_name, listed, voucher) => {
  const { toPay, off, discount, saving } = ticketPrice(listed, voucher);
  expect([toPay, off, discount, saving]).toEqual(Array(4).fill(undefined));
});
