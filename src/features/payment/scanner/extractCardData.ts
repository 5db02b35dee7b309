/**
 * The layouts of a card's number: sixteen digits in one line, in two or in four, or fifteen (4-6-5) in one line or two.
 * If several are found, the last one in this list counts.
 */
const CARD_PATTERNS = [
  /(?:^|\s)(\d{4} \d{4} \d{4} \d{4})(?=\s|$)/m,
  /(\d{4} \d{4})\s*[\r\n]\s*(\d{4} \d{4})/,
  /(\d{4})[\s/]*[\r\n]\s*(\d{4})[\s/]*[\r\n]\s*(\d{4})[\s/]*[\r\n]\s*(\d{4})/,
  /(?:^|\s)(\d{4} \d{6} \d{5})(?=\s|$)/m,
  /(\d{4} \d{6})\s*[\r\n]\s*(\d{5})/,
];

/** Month and year. The year may have four digits. */
const EXPIRY_PATTERNS = [/(0[1-9]|1[0-2])\/(?:20)?(\d{2})/];

const removeSpaces = (text: string) => text.replace(/\s/g, '');

/** Whether the text is a month and a year below 100, also in the past. Every match of `EXPIRY_PATTERNS` is. */
export function isValidExpiryDate(text: string) {
  const parts = text.replace(/[^\d/-]/g, '').split(/[/-]/);
  const [month, year] = parts.map(Number);
  if (parts.length !== 2 || parts.includes('') || month === undefined || year === undefined) return false;
  return month >= 1 && month <= 12 && year <= 99;
}

/** Finds a card in the text that the camera has read: its digits, and its expiry date as "MM/YY". */
export function extractCardData(text: string) {
  const numbers = CARD_PATTERNS.flatMap((pattern) => text.match(pattern)?.slice(1).join('') ?? []);
  const dates = EXPIRY_PATTERNS.flatMap((pattern) => text.match(pattern)?.slice(1).join('/') ?? []);
  const cardNumber = numbers.at(-1);
  return {
    cardNumber: cardNumber ? removeSpaces(cardNumber) : null,
    expiryDate: dates.find(isValidExpiryDate) ?? null,
  };
}
