import { newCar } from '@/api/rest/newCar';
import type { ConsultingRequestBody, MatchingRequestBody } from '@/api/rest/newCar.types';
import { areSameAnswers } from '@/api/sameAnswers';
import { useWrite } from '@/api/useWrite';
import type { Write } from '@/api/write';
import type { Routes } from '@/core/navigation';

/** Stored requests have no ids of the car: its names tell them apart. */
type Car = Pick<Routes['NewCarPurchaseInputApplyForm'], 'selectedModel' | 'selectedGrade'>;
type Input<Body> = { request: Body; car: Car };
type Consulting = ConsultingRequestBody & { carType: 'DOMESTIC' | 'IMPORTED' };

type Stored = {
  model_name: string;
  grade_name: string;
  year: number | string;
  options?: string[] | null;
  interest_services?: string[] | null;
};

/** Whether a stored request agrees with the sent one in all fields that the server returns. */
function isSame<Body extends object>(stored: Stored, { request, car }: Input<Body>, fields: (keyof Body)[]) {
  const { model_name, grade_name, options: option_list, interest_services: interest_service_list } = stored;
  const answers: Partial<Record<PropertyKey, unknown>> = { ...stored, option_list, interest_service_list };
  return (
    model_name === car.selectedModel.model_name &&
    grade_name === car.selectedGrade.grade_name &&
    Number(stored.year) === Number(car.selectedGrade.year) &&
    areSameAnswers(answers, request, fields)
  );
}

const consulting: Write<Input<Consulting>, unknown> = {
  record: ({ car }) => ['consultation', car.selectedGrade.grade_id],
  send: ({ request }) => newCar.postApplyConsulting(request),
  listMatching: async (input) => {
    const { account_id } = input.request;
    const { payload } = await newCar.getConsultingRequestList({ account_id, page: 0, size: 20 });
    const made = payload.content.filter(
      (stored) =>
        // The other statuses are not compared, for a dealer's call changes them. A completed one is an earlier request.
        stored.consulting_status !== 'COMPLETE' &&
        isSame(stored, input, [
          'payment_type',
          'expected_car_price',
          'exterior_color_name',
          'inner_color_name',
          'contract_period',
          'warranty_price',
          'employment_type',
          'insurance_age',
          'consulting_method',
          'hope_acceptance_region',
          'option_list',
          'interest_service_list',
          'add_request',
        ]),
    );
    return made.map((stored) => ({ id: stored.consulting_request_id, reply: stored }));
  },
  changes: ['consultation'],
  movesRows: true,
};

const matching: Write<Input<MatchingRequestBody>, unknown> = {
  record: ({ car }) => ['quotes', car.selectedGrade.grade_id],
  send: ({ request }) => newCar.postMatchingRequest(request),
  listMatching: async (input) => {
    const { account_id: accountId } = input.request;
    const { payload } = await newCar.getMatchingRequestList({ accountId, pageNo: 0 });
    // "REQUEST" until the request ends: an ended one is an earlier request.
    const open = payload.content.filter((row) => isSame(row, input, ['matching_status', 'payment_type']));
    // The list does not have the other answers.
    const details = await Promise.all(
      open.map(({ matching_request_id: matchingRequestId }) =>
        newCar.getMatchingRequestDetail({ accountId, matchingRequestId }),
      ),
    );
    const made = details.filter(({ payload: stored }) =>
      isSame(stored, input, [
        'exterior_color_name',
        'installment_period',
        'installment_original_price',
        'hope_acceptance_region',
        'interest_service_list',
        'add_request',
      ]),
    );
    return made.map(({ payload: stored }) => ({ id: stored.matching_request_id, reply: stored }));
  },
  changes: ['quoteRequest'],
  movesRows: true,
};

export const usePostApplyConsultingMutation = () => useWrite(consulting);
export const usePostRequestMatchingMutation = () => useWrite(matching);
