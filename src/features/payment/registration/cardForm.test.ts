import {
  addHyphenToNumberRealTime,
  type CardForm,
  EMPTY_FORM,
  fieldAfter,
  scannedParts,
  withCardType,
} from './cardForm';

test.each([
  ['123', '123'],
  ['1234', '123-4'],
  ['1234567890', '123-45-67890'],
  ['123-45-67890', '123-45-67890'],
  // A digit in the middle has been deleted.
  ['123-4-67890', '123-46-7890'],
  ['12가3 4', '123-4'],
])('the company’s number %s is shown as %s', (typed, shown) => {
  expect(addHyphenToNumberRealTime(typed, [3, 5])).toBe(shown);
});

const number = ['1234', '5678', '9012', '3456'];
const typing: CardForm = { ...EMPTY_FORM, owner: '910930' };
test.each<[string, Partial<CardForm>, Partial<CardForm>, ReturnType<typeof fieldAfter>]>([
  ['a card number that lacks a digit', {}, { number: ['1234', '5678', '9012', '345'] }, undefined],
  ['a complete card number', {}, { number }, 'expiry'],
  ['month and year', { number }, { expiry: ['12', '27'] }, 'firstPin'],
  ['a month', { number }, { expiry: ['12', ''] }, undefined],
  ['all that a camera can read', {}, { number, expiry: ['12', '27'] }, 'firstPin'],
  ['a digit of the PIN', {}, { pin: ['1', ''] }, 'secondPin'],
  ['a change of the first digit', { pin: ['1', '2'] }, { pin: ['3', '2'] }, 'secondPin'],
  ['both digits, if the birth date is there', { pin: ['1', ''] }, { pin: ['1', '2'] }, null],
  ['both digits, if the birth date is not there', { pin: ['1', ''], owner: '' }, { pin: ['1', '2'] }, 'owner'],
  ['both digits, for a company card', { cardType: 'CCP', pin: ['1', ''] }, { pin: ['1', '2'] }, 'owner'],
  ['a deleted digit', { pin: ['1', '2'] }, { pin: ['1', ''] }, undefined],
  ['a birth date', { owner: '91093' }, { owner: '910930' }, null],
  ['half a company’s number', { cardType: 'CCP', owner: '123-4' }, { owner: '123-45' }, undefined],
])('the focus moves to the right field after %s', (_, before, change, next) => {
  expect(fieldAfter({ ...typing, ...before }, { ...typing, ...before, ...change })).toBe(next);
});

test.each([
  [
    { cardNumber: '1234567890123456', expiryDate: '12/27' },
    { number, expiry: ['12', '27'] },
  ],
  [{ cardNumber: '371234567890123' }, { number: ['3712', '3456', '7890', '123'] }],
  [{}, {}],
])('the scanned card %j fills the fields', (scanned, parts) => {
  expect(scannedParts(scanned)).toEqual(parts);
});

test('the birth date stays when both the old and the new card type have a name on the card', () => {
  expect(withCardType('CC', 'PC')).toEqual({ cardType: 'CC' });
  expect(withCardType('CCP', 'PC')).toEqual({ cardType: 'CCP', owner: '' });
  expect(withCardType('PC', 'CCP')).toEqual({ cardType: 'PC', owner: '' });
});
