import { dayjs } from '@/core/date';
import type { CardRegistrationRequest, CardType } from '../cards/paymentApi';

/** A card as it is typed. */
export type CardForm = {
  /** Four groups of digits. */
  number: readonly string[];
  /** Month and year. */
  expiry: readonly string[];
  /** The first two digits of the PIN. */
  pin: readonly string[];
  cardType: CardType;
  /** The birth date or the company's number; undefined until the user has touched the field. */
  owner?: string;
};
export const EMPTY_FORM: CardForm = {
  number: ['', '', '', ''],
  expiry: ['', ''],
  pin: ['', ''],
  cardType: 'PC',
};

export const withPart = (parts: readonly string[], index: number, text: string) =>
  parts.map((part, at) => (at === index ? text : part));

/** The field for the owner of a card of this type. */
export const ownerField = (cardType: CardType) =>
  cardType === 'CCP'
    ? { label: '사업자등록번호', placeholder: '123-45-67890', maxLength: 12 }
    : { label: '생년월일', placeholder: '생년월일 6자리', maxLength: 6 };

/** The digits of a text, with a hyphen before each digit whose index is in `positions`. */
export const addHyphenToNumberRealTime = (text: string, positions: readonly number[]) =>
  [...text.replace(/\D/g, '')].map((digit, index) => (positions.includes(index) ? `-${digit}` : digit)).join('');

/** The owner's birth date or company number as the field shows it. */
export const ownerText = (cardType: CardType, text: string) =>
  cardType === 'CCP' ? addHyphenToNumberRealTime(text, [3, 5]) : text;

/** The change to another type of card. Between a birth date and a company number, the owner's field is emptied. */
export const withCardType = (cardType: CardType, before: CardType): Partial<CardForm> =>
  cardType === 'CCP' || before === 'CCP' ? { cardType, owner: '' } : { cardType };

export const birthDate = (birthday?: string | null) => (birthday ? dayjs(birthday).format('YYMMDD') : '');

/** The parts of the form that the scanner has read. The other parts stay as they are. */
export function scannedParts({ cardNumber, expiryDate }: { cardNumber?: string; expiryDate?: string }) {
  const [month, year] = expiryDate?.split('/') ?? [];
  return {
    ...(cardNumber && { number: [0, 4, 8, 12].map((start) => cardNumber.slice(start, start + 4)) }),
    ...(month && year && { expiry: [month, year] }),
  };
}

export type CardField = 'expiry' | 'firstPin' | 'secondPin' | 'owner';

const isFull = (parts: readonly string[], length: number) => parts.every((part) => part.length === length);

/** The field that gets the focus after a change; null if nothing is left to type, undefined if the focus stays. */
export function fieldAfter(before: CardForm, after: CardForm): CardField | null | undefined {
  const isOwnerFull = after.owner?.length === ownerField(after.cardType).maxLength;
  if (before.owner !== after.owner) return isOwnerFull ? null : undefined;
  if (after.pin[1] && before.pin[1] !== after.pin[1]) return isOwnerFull ? null : 'owner';
  if (after.pin[0] && before.pin[0] !== after.pin[0]) return 'secondPin';
  if (before.expiry !== after.expiry && isFull(after.expiry, 2)) return 'firstPin';
  if (before.number !== after.number && isFull(after.number, 4)) return 'expiry';
  return undefined;
}

/** Whether every field has some text. The gateway checks whether it is right. */
export const isFilled = ({ number, expiry, pin, owner }: CardForm) =>
  [...number, ...expiry, ...pin, owner].every(Boolean);

export const requestOf = ({ number, expiry, pin, cardType, owner = '' }: CardForm): CardRegistrationRequest => {
  const [cardNumber1 = '', cardNumber2 = '', cardNumber3 = '', cardNumber4 = ''] = number;
  const [expirationMonth = '', expirationYear = ''] = expiry;
  return {
    cardNumber1,
    cardNumber2,
    cardNumber3,
    cardNumber4,
    cardType,
    cardPassword: pin.join(''),
    expirationMonth,
    expirationYear,
    ownerIdentifier: owner,
  };
};
