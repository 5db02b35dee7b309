import { paymentTypeNameEnum } from '@/api/rest/newCar';
import type { NewCarMatchingRequest } from '@/api/rest/newCar.types';
import { addCommas } from '@/core/format';
import type { NewCarInfoTableRow } from './car/NewCarInfoTable';

const MANWON = 10_000;

/** "3,500만원"; a dash for an amount that is not known. */
export const inManwon = (won?: number | null) => (typeof won === 'number' ? `${addCommas(won / MANWON)}만원` : '-');

/** The advance payment in whole percent of the price; a dash without a price. */
const shareOf = (advance: number, price?: number | null) =>
  price ? `${addCommas(Math.round((advance / price) * 100))}%` : '-';

/**
 * The answers of a quote request as table rows; `false` for a row that does not apply. `grey`: the colour of a row's
 * second line.
 */
export function applicationRows(request: NewCarMatchingRequest, grey: string, { hasColour = true } = {}) {
  const { payment_type, installment_period, installment_original_price, grade_price } = request;
  const { hope_acceptance_region, hope_acceptance_type, interest_services } = request;
  const isInstallment = payment_type === 'INSTALLMENT';
  const advance = installment_original_price ?? 0;
  const method = paymentTypeNameEnum[payment_type];
  const row = (title: string, ...texts: (string | null | undefined)[]): NewCarInfoTableRow => ({
    title,
    desc: texts.map((text) => ({ text: text || undefined })),
  });
  return [
    row('구매방식', isInstallment ? `${method} (${installment_period ?? 0}개월)` : method),
    isInstallment && {
      title: '선납금',
      desc: [{ text: shareOf(advance, grade_price) }, { text: `${addCommas(advance)}원`, color: grey }],
    },
    {
      title: '인수정보',
      desc: [
        { text: hope_acceptance_region || undefined },
        ...(hope_acceptance_type ? [{ text: hope_acceptance_type, color: grey }] : []),
      ],
    },
    hasColour && row('외장색상', request.exterior_color_name),
    row('희망 구매 시점', ...(interest_services ?? [])),
    row('추가 문의사항', request.add_request),
  ];
}
