import { ticketPrice } from './ticketPrice';

const price = (normal_price: number, discount_price: number, discount = '20%') => ({
  currency: 'IDR',
  normal_price,
  discount_price,
  discount,
});

test.each([
  ['the price without a voucher', price(50000, 40000), undefined, { amountDue: 40000, discount: '20%', totalSaving: 10000 }],
  [
    'the price with a 25 percent voucher',
    price(50000, 40000),
    25,
    { amountDue: 30000, voucherDiscount: 10000, discount: '40%', totalSaving: 20000 },
  ],
  [
    'a total discount with decimals',
    price(80, 28),
    50,
    { amountDue: 14, voucherDiscount: 14, discount: '82.5%', totalSaving: 66 },
  ],
  ['a rounded total discount', price(150000, 100000), 20, { amountDue: 80000, discount: '46.67%' }],
  ['a rounded price', price(50000, 49999), 20, { amountDue: 39999, voucherDiscount: 10000, totalSaving: 10001 }],
  ['a total discount without decimals', price(100000, 90000), 50, { amountDue: 45000, discount: '55%' }],
  [
    'a price of 0 with a 100 percent voucher',
    price(50000, 40000),
    100,
    { amountDue: 0, voucherDiscount: 40000, discount: '100%', totalSaving: 50000 },
  ],
  ['no discount for a free session', price(0, 0, ''), 50, { amountDue: 0, voucherDiscount: 0, discount: '', totalSaving: 0 }],
])('calculates %s', (_name, listed, amount_discount, expected) => {
  const voucher = amount_discount === undefined ? undefined : { amount_discount };
  expect(ticketPrice(listed, voucher)).toMatchObject(expected);
});

test.each([
  ['the voucher has no known discount', price(50000, 40000), {}],
  ['the price is unreadable', { currency: 'IDR', discount: '20%' }, undefined],
  ['the session has no price', undefined, { amount_discount: 100 }],
])('returns no amount due if %s', (_name, listed, voucher) => {
  const { amountDue, voucherDiscount, discount, totalSaving } = ticketPrice(listed, voucher);
  expect([amountDue, voucherDiscount, discount, totalSaving]).toEqual(Array(4).fill(undefined));
});
