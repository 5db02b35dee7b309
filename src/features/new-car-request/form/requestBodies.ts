import type { ConsultingRequestBody, MatchingRequestBody } from '@/api/rest/newCar.types';
import type { Routes } from '@/core/navigation';
import type { Buyer } from '../buyer/useBuyerInfo';
import { DIRECT_INPUT, UNDECIDED } from '../constants';
import { expectedPriceOf } from '../price/carPrice';
import { regionName } from '../region/location';
import type { Answers } from './applyForm';

type Request = {
  car: Routes['NewCarPurchaseInputApplyForm'];
  buyer: Buyer;
  answers: Answers;
};

const formOf = ({ paymentType, paymentForms }: Answers) => paymentForms[paymentType] ?? {};
const monthsOf = (answers: Answers) => {
  const { contractPeriod } = formOf(answers);
  return contractPeriod ? Number(contractPeriod.id) : null;
};

/**
 * The advance payment in won, and its share of the price in percent. The share is null for payment types without an
 * advance. It is undefined, and so left out of the request, for an amount that the user has typed.
 */
function advanceOf({ car, answers }: Request) {
  const { warrantyPercent, warrantyPrice = 0 } = formOf(answers);
  if (!warrantyPercent) return { won: 0, percent: null };
  if (warrantyPercent.id === DIRECT_INPUT) return { won: warrantyPrice * 10_000, percent: undefined };
  const percent = Number(warrantyPercent.id);
  return { won: Math.floor((expectedPriceOf(car) * percent) / 100), percent };
}

function commonBody({ car, buyer, answers }: Request) {
  const { selectedBrand, selectedModel, selectedGrade, selectedExternalColor: color, selectedInternalColor } = car;
  const { hopePurchaseTime = '', addRequest } = answers.questionForm;
  const { insuranceAge, consultingMethod, employmentType, hopeAcceptanceRegion: region } = formOf(answers);
  return {
    brand_id: selectedBrand.brand_id,
    model_id: selectedModel.model_id,
    grade_id: selectedGrade.grade_id,
    name: buyer.userName,
    phone: buyer.phoneNumber,
    account_id: buyer.accountId,
    insurance_age: insuranceAge,
    consulting_method: consultingMethod,
    employment_type: employmentType?.id,
    hope_acceptance_region: region && regionName(region),
    exterior_color_name: color.color_name,
    exterior_color_id: color.color_id ?? undefined,
    inner_color_name: selectedInternalColor || UNDECIDED,
    interest_service_list: [hopePurchaseTime],
    add_request: addRequest,
    expected_car_price: expectedPriceOf(car),
    payment_type: answers.paymentType,
  };
}

export function consultingRequestBody(request: Request): ConsultingRequestBody {
  const { won, percent } = advanceOf(request);
  return {
    ...commonBody(request),
    warranty_price: won,
    warranty_percent: percent,
    option_list: request.car.selectedOptionList?.map(({ option_name }) => option_name),
    consulting_status: 'CONSULTING_RECEIPT',
    contract_period: monthsOf(request.answers),
  };
}

export const matchingRequestBody = (request: Request): MatchingRequestBody => ({
  ...commonBody(request),
  matching_status: 'REQUEST',
  installment_original_price: advanceOf(request).won,
  installment_period: monthsOf(request.answers),
});
