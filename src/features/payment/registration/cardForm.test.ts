import {
  addHyphenToNumberRealTime,
  type CardForm,
  EMPTY_FORM,
  nextField,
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
])('the company’s number %s is shown as %s', (text, formattedText) => {
  expect(addHyphenToNumberRealTime(text, [3, 5])).toBe(formattedText);
});

const number = ['1234', '5678', '9012', '3456'];
/** The owner's birth date is there from the profile. */
const newForm: CardForm = { ...EMPTY_FORM, ownerIdentifier: '910930' };
type FormPart = Partial<CardForm>;
// The field `undefined`: the focus stays where it is; `null`: nothing is left to type.
test.each<[typed: string, previous: FormPart, change: FormPart, field: ReturnType<typeof nextField>]>([
  ['a card number that lacks a digit', {}, { number: ['1234', '5678', '9012', '345'] }, undefined],
  ['a complete card number', {}, { number }, 'expiry'],
  ['month and year', { number }, { expiry: ['12', '27'] }, 'firstPin'],
  ['a month', { number }, { expiry: ['12', ''] }, undefined],
  ['all that a camera can read', {}, { number, expiry: ['12', '27'] }, 'firstPin'],
  [
    'a corrected month, when all is there',
    { number, expiry: ['1', '27'], pin: ['1', '2'] },
    { expiry: ['11', '27'] },
    undefined,
  ],
  [
    'a corrected year, when all is there',
    { number, expiry: ['11', '2'], pin: ['1', '2'] },
    { expiry: ['11', '28'] },
    null,
  ],
  ['a corrected number, when the PIN is missing', { expiry: ['12', '27'] }, { number }, 'firstPin'],
  ['a digit of the PIN', {}, { pin: ['1', ''] }, 'secondPin'],
  ['a change of the first digit', { pin: ['1', '2'] }, { pin: ['3', '2'] }, 'secondPin'],
  ['both digits, if the birth date is there', { pin: ['1', ''] }, { pin: ['1', '2'] }, null],
  [
    'both digits, if the birth date is not there',
    { pin: ['1', ''], ownerIdentifier: '' },
    { pin: ['1', '2'] },
    'ownerIdentifier',
  ],
  ['both digits, for a company card', { cardType: 'CCP', pin: ['1', ''] }, { pin: ['1', '2'] }, 'ownerIdentifier'],
  ['a deleted digit', { pin: ['1', '2'] }, { pin: ['1', ''] }, undefined],
  ['a birth date', { ownerIdentifier: '91093' }, { ownerIdentifier: '910930' }, null],
  ['half a company’s number', { cardType: 'CCP', ownerIdentifier: '123-4' }, { ownerIdentifier: '123-45' }, undefined],
])('the focus moves to the right field after %s', (_typed, previous, change, field) => {
  const previousForm = { ...newForm, ...previous };
  expect(nextField(previousForm, { ...previousForm, ...change })).toBe(field);
});

test.each([
  [
    { cardNumber: '1234567890123456', expiryDate: '12/27' },
    { number, expiry: ['12', '27'] },
  ],
  [{ cardNumber: '371234567890123' }, { number: ['3712', '3456', '7890', '123'] }],
  [{}, {}],
])('the scanned card %j fills the fields', (scanResult, parts) => {
  expect(scannedParts(scanResult)).toEqual(parts);
});

test('the birth date stays unless the old or the new card is a company card without a name ("CCP")', () => {
  // The new type comes first.
  expect(withCardType('CC', 'PC')).toEqual({ cardType: 'CC' });
  expect(withCardType('CCP', 'PC')).toEqual({ cardType: 'CCP', ownerIdentifier: '' });
  expect(withCardType('PC', 'CCP')).toEqual({ cardType: 'PC', ownerIdentifier: '' });
});
