import { dayjs } from './date';

/** The number with commas between the thousands; empty for a missing value. */
export const addCommas = (value: number | string | null | undefined) => {
  const [whole = '', ...fraction] = String(value ?? '').split('.');
  return [whole.replace(/\B(?=(\d{3})+(?!\d))/g, ','), ...fraction].join('.');
};

/** "12,000원"; a dash for an amount that is not known. */
export const wonText = (amount?: number | null) => (typeof amount === 'number' ? `${addCommas(amount)}원` : '-');

/** The number in a text's digits and minus sign; 0 for an empty text. */
export const removeCommas = (value: string | number) => Number(String(value).replace(/[^\d-]/g, ''));

/**
 * An amount in units of 10,000 won (만원), not of a million, rounded: 35000000 becomes "3,500". Amounts below 10,000 won
 * stay as they are.
 */
export const formatMillions = (won: number) => addCommas(won >= 10_000 ? Math.round(won / 10_000) : won);

/** The other way round: "3,500" (만원) becomes 35000000 won. */
export const formatMillionsToOriginal = (text: string) => removeCommas(text) * 10_000;

export const getNumberBetweenMinMax = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max);

type ServerValue = string | number | null | undefined;

/** Joins texts of a server with blanks, without the missing ones. */
export const joinTexts = (...texts: ServerValue[]) => texts.filter((text) => text || text === 0).join(' ');

/** What editors write in titles. `design-system/html` knows all of HTML's names, but is too large for the start. */
// biome-ignore format: a table
const ENTITIES = new Map(Object.entries({
  quot: '"', apos: "'", amp: '&', lt: '<', gt: '>', nbsp: ' ',
  ldquo: '“', rdquo: '”', lsquo: '‘', rsquo: '’', laquo: '«', raquo: '»',
  hellip: '…', middot: '·', bull: '•', ndash: '–', mdash: '—', sim: '∼', times: '×', deg: '°',
  larr: '←', rarr: '→', copy: '©', reg: '®', trade: '™',
}));

/** Titles also have words in angle brackets: "<신차>", "<BMW X5>". */
const TAGS = /<\/?(a|b|big|div|em|font|h[1-6]|i|p|s|small|span|strong|sub|sup|u)(\s+[\w-]+=[^<>]*)?>/gi;

function signOf(entity: string, name: string) {
  if (!name.startsWith('#')) return ENTITIES.get(name) ?? entity;
  // "#39" or "#x27".
  const code = Number(`0${name.slice(1)}`);
  return code <= 0x10ffff ? String.fromCodePoint(code) : entity;
}

/** A text that the server's editors have written for a web page: "&quot;세차&quot;<br>비법" */
export const plainText = (html: string) =>
  html
    .replace(/<br ?\/?>|<\/p>(?=\s*<p)\s*/gi, '\n')
    .replace(TAGS, '')
    .replace(/&(#\d+|#x[\da-f]+|[a-z]+);/gi, signOf);

/** "2026년형" */
export const modelYearText = (year: ServerValue) => (year ? `${year}년형` : '');

/** 2026 becomes "26", "2026 F/L" becomes "26 F/L". */
export const formatTwoYear = (year: number | string) => String(year).replace(/^\d\d(?=\d\d)/, '');

export const formatTwoDigits = (value: number) => (value < 10 ? `0${value}` : value);

/**
 * The digits of a typed phone number, without the country code that the phone may fill in: "+82 10-1234-5678". An 82 may
 * also be the number's own: 011-8234-5678, while its first three digits are being corrected.
 */
export const phoneDigitsOf = (text: string) =>
  text
    .replace(/[^\d+]/g, '')
    .replace(/^(\+820?|820?(?=1\d{8,9}$))/, '0')
    .replace(/\D/g, '');

/** Adds hyphens to a mobile number: a text that begins with eleven digits. Others stay as they are. */
export const addHyphenToPhoneNumber = (text: string) => text.replace(/^(\d{3})(\d{4})(\d{4})/, '$1-$2-$3');

export const checkValidPhoneNumber = (text: string) => /^010-\d{4}-\d{4}$/.test(text);

/**
 * Whether a text is a mail address: letters and digits with single "-", "_" or "." between them, on both sides of the
 * "@", and two to four letters at the end.
 */
export const checkVaidEmail = (text: string) =>
  /^[a-z\d]([-_.]?[a-z\d])*@[a-z\d]([-_.]?[a-z\d])*\.[a-z]{2,4}$/i.test(text);

/** 홍길동 becomes 홍*동, 남궁민수 남**수, 이산 이*. */
export const maskingName = (name?: string | null) => {
  const letters = Array.from(name ?? '');
  const hiddenEnd = letters.length > 2 ? letters.length - 1 : letters.length;
  return letters.map((letter, index) => (index > 0 && index < hiddenEnd ? '*' : letter)).join('');
};

/**
 * The gender digit of a resident number, from the profile's "01" or "02": people born from 2000 on have other digits.
 */
export const formatProfileGenderToRRNGender = (gender: string, birthday: string | Date) => {
  const digit = gender.replaceAll('0', '');
  if (dayjs(birthday).year() < 2000) return digit;
  return { 1: '3', 2: '4' }[digit] ?? digit;
};
