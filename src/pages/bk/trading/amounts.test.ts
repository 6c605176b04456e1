/*
 * Checks the sums of a purchase and the small helpers beside them, above all where a decimal point
 * is written and where null comes out.
 */
import { expect, test } from 'vitest';
import { OfferEntity } from '@/entity/trading/OfferEntity';
import { RawAddressEntity } from '@/entity/trading/RawAddressEntity';
import { figure, isMultiple, priceOf, purchaseOf } from './amounts';

const address = RawAddressEntity.read({ addressId: '3', provinceName: '江苏省', cityName: '苏州市', address: '北官渡路 18 号' });

test('a purchase is reckoned exactly, and written as the service does', () => {
  const fixed = OfferEntity.read({ priceType: '1', mainPrice: 35.5 });
  // 35.5 × 20 is 710.0 and 1.5 × 20 is 30.0, together 740.0.
  expect(purchaseOf(fixed, { quantity: 20, unitFreight: '1.5', address })).toMatchObject({
    unitPrice: '35.5',
    price: '35.5',
    quantity: '20',
    amount: '710.0',
    freight: '30.0',
    totalAmount: '740.0',
    place: '江苏省苏州市北官渡路 18 号',
  });
  // 7300 + 50 gives the unit price 7350.0. The user's own price is written whole, and so are the
  // sums while no freight is added.
  const floating = OfferEntity.read({ priceType: '2', mainPrice: 7300, premium: 50, isFreightIncluded: true });
  const ordered = { quantity: 10, ownPrice: '7350', address };
  expect(purchaseOf(floating, { ...ordered, unitFreight: null })).toMatchObject({
    unitPrice: '7350.0',
    price: '7350',
    amount: '73500',
    freight: null,
    totalAmount: '73500',
  });
  // Freight of 0.1 × 10 brings the point back into the total, though price and amount are whole.
  const delivered = { ...floating, isFreightIncluded: false };
  expect(purchaseOf(delivered, { ...ordered, unitFreight: '0.1' })).toMatchObject({ freight: '1.0', totalAmount: '73501.0' });
});

// A premium counts only with price type 2, even alone, and 0.1 + 0.2 is exactly 0.3.
test.each([
  [{ priceType: '2', mainPrice: 0.1, premium: 0.2 }, '0.3'],
  [{ priceType: '1', mainPrice: 7300, premium: 50 }, '7300.0'],
  [{ priceType: '2', premium: -50 }, '-50.0'],
  [{ priceType: '1', premium: 50 }, null],
  [{ priceType: '1', mainPrice: '1.7e+308' }, null],
])('%j costs %s', (offer, price) => expect(priceOf(OfferEntity.read(offer))).toBe(price));

// Zero is refused though it divides evenly.
test.each([
  [25, '10', false],
  [30, '10', true],
  [3, '0.3', true],
  [0, '0.5', false],
])('%i is a multiple of %s: %s', (quantity, least, answer) => expect(isMultiple(quantity, least)).toBe(answer));

test.each([
  ['12.34567', '12.3457'],
  ['充足', null],
])('%s is shown as %s', (text, shown) => expect(figure(text)).toBe(shown));
