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
  /** The birth date or the company's number. Until the user types it, `useCardForm` fills in the profile's birth date. */
  ownerIdentifier?: string;
};
export const EMPTY_FORM: CardForm = {
  number: ['', '', '', ''],
  expiry: ['', ''],
  pin: ['', ''],
  cardType: 'PC',
};

export const replacePart = (parts: readonly string[], index: number, text: string) =>
  parts.map((part, partIndex) => (partIndex === index ? text : part));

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

/**
 * The change of the form for another type of card. The owner's field is emptied if it now asks for the company's number
 * in place of the birth date, or the other way round.
 */
export const withCardType = (cardType: CardType, previousType: CardType): Partial<CardForm> =>
  cardType === 'CCP' || previousType === 'CCP' ? { cardType, ownerIdentifier: '' } : { cardType };

/** The birth date of the user's profile as the card form has it: "910930". */
export const birthDate = (birthday?: string | null) => (birthday ? dayjs(birthday).format('YYMMDD') : '');

/** The parts of the form that the scanner has read. The other parts stay as they are. */
export function scannedParts({ cardNumber, expiryDate }: { cardNumber?: string; expiryDate?: string }) {
  const [month, year] = expiryDate?.split('/') ?? [];
  return {
    ...(cardNumber && { number: [0, 4, 8, 12].map((start) => cardNumber.slice(start, start + 4)) }),
    ...(month && year && { expiry: [month, year] }),
  };
}

export type CardField = 'expiry' | 'firstPin' | 'secondPin' | 'ownerIdentifier';

const isFull = (parts: readonly string[], length: number) => parts.every((part) => part.length === length);

/**
 * The field that gets the focus after a change; null if nothing is left to type, undefined if the focus stays. A correction
 * leads only to a field that still lacks something: the digits after it must not replace what is right.
 */
export function nextField(previousForm: CardForm, form: CardForm): CardField | null | undefined {
  const isOwnerFull = form.ownerIdentifier?.length === ownerField(form.cardType).maxLength;
  const openField = () => {
    if (!isFull(form.expiry, 2)) return 'expiry';
    if (!form.pin[0]) return 'firstPin';
    if (!form.pin[1]) return 'secondPin';
    return isOwnerFull ? null : 'ownerIdentifier';
  };
  /** If nothing is open, the focus is in the next group of the same box, unless the last one has changed. */
  const fieldAfter = (previousParts: readonly string[], parts: readonly string[]) =>
    openField() ?? (previousParts.at(-1) === parts.at(-1) ? undefined : null);
  if (previousForm.ownerIdentifier !== form.ownerIdentifier) return isOwnerFull ? null : undefined;
  if (form.pin[1] && previousForm.pin[1] !== form.pin[1]) return isOwnerFull ? null : 'ownerIdentifier';
  if (form.pin[0] && previousForm.pin[0] !== form.pin[0]) return 'secondPin';
  if (previousForm.expiry !== form.expiry && isFull(form.expiry, 2))
    return fieldAfter(previousForm.expiry, form.expiry);
  if (previousForm.number !== form.number && isFull(form.number, 4))
    return fieldAfter(previousForm.number, form.number);
  return undefined;
}

/** Whether every field has some text. The gateway checks whether it is right. */
export const isFilled = ({ number, expiry, pin, ownerIdentifier }: CardForm) =>
  [...number, ...expiry, ...pin, ownerIdentifier].every(Boolean);

export const requestOf = ({
  number,
  expiry,
  pin,
  cardType,
  ownerIdentifier = '',
}: CardForm): CardRegistrationRequest => {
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
    ownerIdentifier,
  };
};
