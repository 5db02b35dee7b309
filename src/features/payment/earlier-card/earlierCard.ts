import type { UserProfile } from '@/api/rest/account.types';
import type { CardRegistration } from '@/api/rest/payment.types';

type CardKind = CardRegistration['card_type'];
type Owner = { label: string; placeholder: string; length: number };

const BIRTH_DATE: Owner = { label: '생년월일', placeholder: 'YYMMDD', length: 6 };

/** Here "CCP" is a company card with a name on it, and "CC" one without. `cards/paymentApi` has the opposite codes. */
export const KINDS: { id: CardKind; text: string; owner: Owner }[] = [
  { id: 'PC', text: '개인', owner: BIRTH_DATE },
  { id: 'CCP', text: '법인개인', owner: BIRTH_DATE },
  {
    id: 'CC',
    text: '법인공용',
    owner: { label: '사업자등록번호 ( - 제외)', placeholder: '000-00-00000', length: 10 },
  },
];
export const ownerOf = (kind: CardKind) => KINDS.find(({ id }) => id === kind)?.owner ?? BIRTH_DATE;

export type TypedCard = {
  kind: CardKind;
  number: readonly string[];
  expiry: readonly string[];
  pin: string;
  owner: string;
};
export const NO_CARD: TypedCard = { kind: 'PC', number: ['', '', '', ''], expiry: ['', ''], pin: '', owner: '' };

/** Some card numbers have only 15 digits. */
export const isNumberComplete = ([first, second, third, last = '']: readonly string[]) =>
  [first, second, third].every((group) => group?.length === 4) && last.length >= 3;

export const isExpiryComplete = (expiry: readonly string[]) => expiry.every(({ length }) => length === 2);

export const isComplete = ({ kind, number, expiry, pin, owner }: TypedCard) =>
  isNumberComplete(number) && isExpiryComplete(expiry) && pin.length === 2 && owner.length === ownerOf(kind).length;

export function registrationOf(
  { kind, number, expiry, pin, owner }: TypedCard,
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
