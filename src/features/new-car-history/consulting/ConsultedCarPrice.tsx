import type { NewCarConsultingRequest } from '@/api/rest/newCar.types';
import { isPaidByMonth } from '@/core/constants/newCar';
import { NewCarConsultingDomesticInfo } from '../car/NewCarConsultingDomesticInfo';
import { NewCarConsultingEstimationInfo } from '../car/NewCarConsultingEstimationInfo';
import { NewCarConsultingImmediatelyInfo } from '../car/NewCarConsultingImmediatelyInfo';

const UNDECIDED = '미정';

/** The price of a car in stock, the price in a dealer's quote, or the list price. */
export function ConsultedCarPrice({ request }: { request: NewCarConsultingRequest }) {
  const { consulting_type, options } = request;
  const colours = [
    { title: '외장색상', desc: request.exterior_color_name || UNDECIDED },
    { title: '내장색상', desc: request.inner_color_name || UNDECIDED },
  ];
  if (consulting_type === 'SALE_CAR') {
    // Requests of the short form may lack the condition.
    const isLeaseOrRental = !!request.warranty_condition || isPaidByMonth(request.payment_type);
    return (
      <NewCarConsultingImmediatelyInfo
        infoData={[...colours, { title: '추가옵션', desc: options?.join(', ') }]}
        hasOriginalPrice
        originalPrice={request.grade_price ?? 0}
        paymentType={isLeaseOrRental ? 'LEASE_RENT' : 'INSTALLMENT_PAY_IN_FULL'}
        priceInfo={{
          sale_price: request.sale_price ?? undefined,
          monthly_price: request.monthly_price ?? undefined,
          discount_percent: request.discount_percent ?? undefined,
        }}
      />
    );
  }
  // Dealers offer a discount on imported cars only.
  if (consulting_type !== 'MATCHING_DOMESTIC' && request.discount_price) {
    const { vehicle_base_amount, vehicle_discount_amount, total_amount } =
      request.matching_suggestion_response_dto ?? {};
    const basePrice = vehicle_base_amount ?? 0;
    const discount = vehicle_discount_amount ?? 0;
    // The reply does not name the price of the dealer's options: it is what the other amounts lack.
    const optionsPrice = basePrice && total_amount ? total_amount - basePrice + discount : 0;
    return (
      <NewCarConsultingEstimationInfo
        infoData={[
          { title: '차량 기본가', desc: basePrice },
          ...(optionsPrice > 0 ? [{ title: '옵션가격', desc: optionsPrice }] : []),
          { title: '제안 할인금액', desc: discount },
        ]}
        totalPrice={total_amount}
      />
    );
  }
  // In spite of its name, also for an imported car without a discount.
  return (
    <NewCarConsultingDomesticInfo
      infoData={[...colours, { title: '선택옵션', desc: options?.join(', ') }]}
      price={request.expected_car_price ?? 0}
    />
  );
}
