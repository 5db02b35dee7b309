import type { UserProfile } from '@/api/rest/account.types';
import type { CardRegistration } from '@/api/rest/payment.types';

type CardKind = CardRegistration['card_type'];
/** The field for the owner's birth date or the company's number. */
type OwnerField = { label: string; placeholder: string; length: number };

const BIRTH_DATE: OwnerField = { label: '생년월일', placeholder: 'YYMMDD', length: 6 };

/**
 * For the earlier payment back end "CCP" is a company card with a name on it, and "CC" one without. For the present one,
 * in `cards/paymentApi`, it is the other way round.
 */
export const CARD_KINDS: { id: CardKind; text: string; ownerField: OwnerField }[] = [
  { id: 'PC', text: '개인', ownerField: BIRTH_DATE },
  { id: 'CCP', text: '법인개인', ownerField: BIRTH_DATE },
  {
    id: 'CC',
    text: '법인공용',
    ownerField: { label: '사업자등록번호 ( - 제외)', placeholder: '000-00-00000', length: 10 },
  },
];
export const ownerFieldOf = (kind: CardKind) => CARD_KINDS.find(({ id }) => id === kind)?.ownerField ?? BIRTH_DATE;

export type CardInput = {
  kind: CardKind;
  number: readonly string[];
  expiry: readonly string[];
  /** The first two digits. */
  pin: string;
  /** The owner's birth date or the company's number. */
  owner: string;
};
export const EMPTY_CARD: CardInput = { kind: 'PC', number: ['', '', '', ''], expiry: ['', ''], pin: '', owner: '' };

/** Some card numbers have only 15 digits. */
export const isNumberComplete = ([group1, group2, group3, group4 = '']: readonly string[]) =>
  [group1, group2, group3].every((group) => group?.length === 4) && group4.length >= 3;

export const isExpiryComplete = (expiry: readonly string[]) => expiry.every(({ length }) => length === 2);

export const isComplete = ({ kind, number, expiry, pin, owner }: CardInput) =>
  isNumberComplete(number) &&
  isExpiryComplete(expiry) &&
  pin.length === 2 &&
  owner.length === ownerFieldOf(kind).length;

export function registrationOf(
  { kind, number, expiry, pin, owner }: CardInput,
  { accountId, mail, accountNm, phone }: UserProfile,
): CardRegistration {
  const [card_no1 = '', card_no2 = '', card_no3 = '', card_no4 = ''] = number;
  const [exp_month = '', exp_year = ''] = expiry;
  return {
    card_type: kind,
    card_no1,
    card_no2,
    card_no3,
    card_no4,
    exp_year,
    exp_month,
    id_no: owner,
    card_pw: pin,
    is_master: 1,
    account_id: String(accountId),
    buyer_email: mail ?? '',
    buyer_name: accountNm ?? '',
    buyer_tel: phone ?? '',
  };
}
