import { REGEX } from './constants';
import { formatQueryKeys, hasLength } from './lists';

test.each([
  ['01012345678', true],
  ['0111234567', true],
  ['01212345678', false],
  ['010-1234-5678', false],
  ['010123456789', false],
])('%s as a mobile number: %s', (text, isMobile) => expect(REGEX.MOBILE_NUMBER.test(text)).toBe(isMobile));

test('NOT_DIGIT finds everything but digits', () =>
  expect('010-12a 34'.replaceAll(REGEX.NOT_DIGIT, '')).toBe('0101234'));

test('only a list or text with something in it has a length', () =>
  expect([undefined, null, '', [], 'a', [0]].map(hasLength)).toEqual([false, false, false, false, true, true]));

test('query keys get the prefix of their area', () =>
  expect(formatQueryKeys('car', { list: 'getList' })).toEqual({ list: 'car/getList' }));
