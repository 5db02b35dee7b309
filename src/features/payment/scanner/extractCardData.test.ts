import { extractCardData, isValidExpiryDate } from './extractCardData';
import { looksLikeCard } from './looksLikeCard';

const SIXTEEN = '1234567890123456';
const FIFTEEN = '371234567890123';

test.each<[layout: string, text: string, cardNumber: string | null, expiryDate: string | null]>([
  ['one line', 'KAVRIN BANK\n1234 5678 9012 3456\nVALID THRU 12/25', SIXTEEN, '12/25'],
  ['two lines', '1234 5678\n9012 3456\r\n07/29', SIXTEEN, '07/29'],
  ['four lines, slashes read at their ends', '1234 /\n5678\n9012/ \n3456 01/30', SIXTEEN, '01/30'],
  ['fifteen digits', '3712 345678 90123\nMEMBER SINCE 11/27', FIFTEEN, '11/27'],
  ['fifteen digits on two lines', '3712 345678 \n 90123\n11/27', FIFTEEN, '11/27'],
  ['two numbers: the one of fifteen digits counts', '1234 5678 9012 3456\n3712 345678\n90123 10/28', FIFTEEN, '10/28'],
  ['no date', 'KAVRIN BANK 1234 5678 9012 3456', SIXTEEN, null],
  ['impossible months before the date', '1234 5678 9012 3456\n13/25 00/26 11/27', SIXTEEN, '11/27'],
  ['a year in four digits', '1234 5678 9012 3456\n12/2025', SIXTEEN, '12/25'],
  ['the year "20", which is no beginning of "20xx"', '1234 5678 9012 3456\n12/20', SIXTEEN, '12/20'],
])('reads a card: %s', (_layout, text, cardNumber, expiryDate) => {
  // Twice, because a regular expression with the flag "g" would remember where it has stopped.
  for (const _call of ['first', 'second']) {
    expect(extractCardData(text)).toEqual({ cardNumber, expiryDate });
    expect(looksLikeCard(text)).toBe(true);
  }
});

test.each([
  ['an empty text', ''],
  ['a card number without any other text', '1234 5678 9012 3456'],
  ['a phone number and an account', '문의 1588-1234 / 계좌 110-234-567890'],
  ['twelve digits', 'KAVRIN 1234 5678 9012 VALID'],
  ['one long run of digits', 'NO. 12345678901234567890'],
])('is no card: %s', (_what, text) => {
  expect(looksLikeCard(text)).toBe(false);
});

test('an expiry date is a month and a year of two digits, also in the past', () => {
  const texts = ['1/5', '12-99', '07/00', '12/100', '12/', '/25', '12/25/01', '13/25', '0/25'];
  expect(texts.filter(isValidExpiryDate)).toEqual(['1/5', '12-99', '07/00']);
});
