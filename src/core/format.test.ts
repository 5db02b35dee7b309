import {
  addCommas,
  addHyphenToPhoneNumber,
  checkVaidEmail,
  checkValidPhoneNumber,
  formatMillions,
  formatMillionsToOriginal,
  formatProfileGenderToRRNGender,
  formatTwoYear,
  joinTexts,
  maskingName,
  modelYearText,
  phoneDigitsOf,
  plainText,
  removeCommas,
} from './format';
import { interfaceFuelTypeValue } from './fuel';
import { arrayParamsSerializer } from './queryString';

/** Tests a function with pairs of an input and its result. */
const testCases = <Input, Result>(name: string, run: (input: Input) => Result, cases: [Input, Result][]) =>
  describe(name, () => {
    test.each(cases)('%j gives %j', (input, result) => expect(run(input)).toEqual(result));
  });

testCases<number | string | null | undefined, string>('addCommas', addCommas, [
  [1234567, '1,234,567'],
  ['123456', '123,456'],
  [-1234, '-1,234'],
  [1234.5678, '1,234.5678'],
  [0, '0'],
  [undefined, ''],
  [null, ''],
]);
testCases<string, number>('removeCommas', removeCommas, [
  ['1,234원', 1234],
  ['-1,234', -1234],
  ['12|3', 123],
  ['', 0],
]);
testCases<number, string>('formatMillions', formatMillions, [
  [9999, '9,999'],
  [15_000, '2'],
  [35_000_000, '3,500'],
  [150_000_000, '15,000'],
]);
testCases('formatMillionsToOriginal', formatMillionsToOriginal, [['3,500', 35_000_000]]);
testCases('phoneDigitsOf', phoneDigitsOf, [
  ['+82 10-1234-5678', '01012345678'],
  ['+82 (0)10-1234-5678', '01012345678'],
  ['821012345678', '01012345678'],
  // Somebody types the country code, or takes 011 off 011-8234-5678.
  ['+82', '0'],
  ['82345678', '82345678'],
]);
testCases('addHyphenToPhoneNumber', addHyphenToPhoneNumber, [
  ['01012345678', '010-1234-5678'],
  ['010123456789', '010-1234-56789'],
  ['0212345678', '0212345678'],
  ['010-1234-5678', '010-1234-5678'],
]);
testCases('checkValidPhoneNumber', checkValidPhoneNumber, [
  ['010-1234-5678', true],
  ['011-1234-5678', false],
  ['010-1234-56789', false],
]);
testCases('checkVaidEmail', checkVaidEmail, [
  ['Hong.gil-dong_1@mail.example.co.kr', true],
  ['hong..gil@example.com', false],
  ['hong.@example.com', false],
  // The ending has more than four letters.
  ['hong@example.store', false],
  ['hong@example', false],
  ['<hong@example.com>', false],
  // A pattern that tries all ways to divide the letters would not end.
  [`${'a'.repeat(60)}!`, false],
]);
testCases<number | string, string>('formatTwoYear', formatTwoYear, [
  [2026, '26'],
  ['2026 F/L', '26 F/L'],
]);
testCases('plainText', plainText, [
  ['&quot;세차&quot;<br>비법', '"세차"\n비법'],
  ['&ldquo;속초&rdquo; 편 &#8211; &#x2018;물회&#x2019;&hellip;', '“속초” 편 – ‘물회’…'],
  ['<p class="a">첫째</p> <p><b>둘째</b></p>', '첫째\n둘째'],
  // What only looks like a tag or a code is part of the text, and nothing is decoded twice.
  ['<신차> <BMW X5> 3 < 5 &amp;lt; R&D; &#9999999;', '<신차> <BMW X5> 3 < 5 &lt; R&D; &#9999999;'],
]);
testCases<[number | null | undefined, string | null], string>(
  'a car’s year and name',
  ([year, name]) => joinTexts(modelYearText(year), name),
  [
    [[2026, '520i'], '2026년형 520i'],
    [[null, '520i'], '520i'],
    [[undefined, null], ''],
  ],
);
testCases<string | null, string>('maskingName', maskingName, [
  ['남궁민수', '남**수'],
  ['홍길동', '홍*동'],
  ['이산', '이*'],
  ['산', '산'],
  [null, ''],
]);
testCases<[string, string], string>(
  'formatProfileGenderToRRNGender',
  (input) => formatProfileGenderToRRNGender(...input),
  [
    [['01', '1999-12-31'], '1'],
    [['02', '1999-12-31'], '2'],
    [['01', '2000-01-01'], '3'],
    [['02', '2000-01-01'], '4'],
  ],
);
testCases<string, string | null>('interfaceFuelTypeValue', interfaceFuelTypeValue, [
  ['가솔린+전기', 'GASOLINE'],
  ['disel', 'DIESEL'],
  ['전기', 'ELECTRICITY'],
  ['Diesel', null],
  ['constructor', null],
]);
testCases('arrayParamsSerializer', arrayParamsSerializer, [
  // A list under "sort" is left out, a text is sent.
  [{ page: 0, sort: ['date'], types: ['A', undefined, 'B'], none: null }, 'page=0&types=A&types=B'],
  [{ sort: 'date,DESC', 'a b': '세차&' }, 'sort=date%2CDESC&a%20b=%EC%84%B8%EC%B0%A8%26'],
]);
