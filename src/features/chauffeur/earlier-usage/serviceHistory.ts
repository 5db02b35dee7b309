import type { ServiceHistoryRecord } from '@/api/rest/payment.types';

/** A ride of former years. `distance`: in kilometres; `pay_id`: the name of the card, as it is shown. */
export type EarlierRide = Omit<ServiceHistoryRecord, 'distance' | 'pay_id'> & {
  distance?: number | null;
  pay_id: string;
};

/** The server sends "[신한]", or "[삭제된 카드]" for a deleted card. The app shows "신한카드" and "삭제된 카드". */
const cardText = (name?: string | null) =>
  `${(name ?? '').replace('[', '').replace(']', '').replace('삭제된 카드', '삭제된 ')}카드`;

/** A ride without a number comes last, and several of them stay in the server's order. */
const orderNumber = ({ order_id }: ServiceHistoryRecord) => Number(order_id) || 0;

/** Newest first. */
export const ridesOf = (records: ServiceHistoryRecord[] | null): EarlierRide[] =>
  [...(records ?? [])]
    .sort((a, b) => orderNumber(b) - orderNumber(a))
    .map((record) => ({
      ...record,
      // From metres to kilometres with one decimal.
      distance: record.distance && Math.round(record.distance / 100) / 10,
      pay_id: cardText(record.pay_id),
    }));

/** The status as the server writes it. */
export const CHAUFFEUR_STATUS = {
  DRIVING: '운행중',
  ALLOCATE: '배차완료',
  ACCEPTED: '접수',
  CANCEL: '취소',
  COMPLETE: '완료',
};

export const TITLE = {
  DRIVING_INFO: '운행 정보',
  FEE_INFO: '요금 정보',
  PAY_INFO: '결제 정보',
  CANCEL_REASON: '취소 사유',
};
type Section = keyof typeof TITLE;
const SECTIONS: Record<string, Section[]> = {
  [CHAUFFEUR_STATUS.DRIVING]: ['DRIVING_INFO'],
  [CHAUFFEUR_STATUS.ALLOCATE]: ['DRIVING_INFO'],
  [CHAUFFEUR_STATUS.ACCEPTED]: ['DRIVING_INFO'],
  [CHAUFFEUR_STATUS.COMPLETE]: ['DRIVING_INFO', 'FEE_INFO', 'PAY_INFO'],
  [CHAUFFEUR_STATUS.CANCEL]: ['DRIVING_INFO', 'CANCEL_REASON'],
};

/** The sections for a ride with this status; all sections for an unknown status. */
export const sectionsOf = (status: string): Section[] => SECTIONS[status] ?? (Object.keys(TITLE) as Section[]);
