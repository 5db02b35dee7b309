import type { ServiceHistoryRecord } from '@/api/rest/payment.types';

/** A ride of former years: its distance in kilometres, its card as it is shown. */
export type EarlierRide = Omit<ServiceHistoryRecord, 'distance' | 'pay_id'> & { distance: number; pay_id: string };

/** Issuers come in square brackets, some of cards that are gone. */
const cardText = (name?: string | null) =>
  `${(name ?? '').replace('[', '').replace(']', '').replace('삭제된 카드', '삭제된 ')}카드`;

/** Newest first. */
export const ridesOf = (records: ServiceHistoryRecord[] | null): EarlierRide[] =>
  [...(records ?? [])]
    .sort((one, other) => other.order_id - one.order_id)
    .map((record) => ({
      ...record,
      distance: Math.round(Number(record.distance ?? 0) / 100) / 10,
      pay_id: cardText(record.pay_id),
    }));

type Section = 'DRIVING_INFO' | 'FEE_INFO' | 'PAY_INFO' | 'CANCEL_REASON';
const SECTIONS: Record<string, Section[]> = {
  운행중: ['DRIVING_INFO'],
  배차완료: ['DRIVING_INFO'],
  접수: ['DRIVING_INFO'],
  완료: ['DRIVING_INFO', 'FEE_INFO', 'PAY_INFO'],
  취소: ['DRIVING_INFO', 'CANCEL_REASON'],
};

/** What there is to tell of a ride with this status; everything where the word is not known. */
export const sectionsOf = (status: string): Section[] =>
  SECTIONS[status] ?? ['DRIVING_INFO', 'FEE_INFO', 'PAY_INFO', 'CANCEL_REASON'];
