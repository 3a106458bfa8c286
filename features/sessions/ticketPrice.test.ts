import { ticketPrice } from './ticketPrice';

const price = (normal_price: number, discount_price: number, discount = '20%') => ({ currency: 'IDR', normal_price, discount_price, discount });

test.each([
  ['without a voucher', price(50000, 40000), undefined, { amountDue: 40000, discount: '20%', totalSaving: 10000 }],
  ['a quarter off', price(50000, 40000), 25, { amountDue: 30000, voucherDiscount: 10000, discount: '40%', totalSaving: 20000 }],
  ['all decimals', price(80, 28), 50, { amountDue: 14, voucherDiscount: 14, discount: '82.5%', totalSaving: 66 }],
  ['no more decimals than there are', price(100000, 90000), 50, { amountDue: 45000, discount: '55%' }],
  ['all of it', price(50000, 40000), 100, { amountDue: 0, voucherDiscount: 40000, discount: '100%', totalSaving: 50000 }],
  ['a session that is free anyway', price(0, 0, ''), 50, { amountDue: 0, voucherDiscount: 0, discount: '', totalSaving: 0 }],
])('%s', (_name, listed, amount_discount, expected) => {
  const voucher = amount_discount === undefined ? undefined : { amount_discount };
  expect(ticketPrice(listed, voucher)).toMatchObject(expected);
});

test.each([
  ['a voucher of unknown worth', price(50000, 40000), {}],
  ['a price that nobody can read', { currency: 'IDR', discount: '20%' }, undefined],
  ['no price at all', undefined, { amount_discount: 100 }],
])('%s leaves open what is to be paid', (_name, listed, voucher) => {
  const { amountDue, voucherDiscount, discount, totalSaving } = ticketPrice(listed, voucher);
  expect([amountDue, voucherDiscount, discount, totalSaving]).toEqual(Array(4).fill(undefined));
});
