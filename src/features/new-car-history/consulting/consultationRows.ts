import { paymentTypeNameEnum } from '@/api/rest/newCar';
import type { NewCarConsultingRequestItem } from '@/api/rest/newCar.types';
import { addCommas, joinTexts } from '@/core/format';

/** Length to which the first of several options is cut. */
const OPTION_MAX_LENGTH = 9;

function optionSummary(options?: string[] | null) {
  const [firstOption = '', ...otherOptions] = options ?? [];
  return otherOptions.length
    ? `${firstOption.slice(0, OPTION_MAX_LENGTH)}... 외 ${otherOptions.length}개`
    : firstOption;
}

type Row = { title: string; desc?: string | null; isDiscount?: true };

/** The rows of a consultation on its card. A row without a value is not shown. */
export function consultationRows(consultation: NewCarConsultingRequestItem): Row[] {
  const { consulting_type, payment_type, vehicle_discount_amount, expected_car_price } = consultation;
  const method = paymentTypeNameEnum[payment_type];
  const options = optionSummary(consultation.options);
  if (consulting_type === 'SALE_CAR') {
    return [
      { title: '구매방식', desc: method },
      { title: '외장색상', desc: consultation.exterior_color_name },
      { title: '추가옵션', desc: options },
    ];
  }
  // Dealers offer a discount on imported cars only.
  if (consulting_type !== 'MATCHING_DOMESTIC' && vehicle_discount_amount) {
    return [
      { title: '구매방식', desc: method },
      { title: '제안 할인금액', desc: `-${addCommas(vehicle_discount_amount)}원`, isDiscount: true },
    ];
  }
  const months = consultation.contract_period || consultation.installment_period;
  return [
    { title: '구매방식', desc: joinTexts(method, months ? `(${months}개월)` : '') },
    { title: '선택옵션', desc: options },
    { title: '예상 차량가격', desc: `${addCommas(expected_car_price ?? 0)}원` },
  ];
}
