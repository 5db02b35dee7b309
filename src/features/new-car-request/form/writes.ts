import { queryKeyRegistry as keys } from '@/api/queryKeys';
import { newCar } from '@/api/rest/newCar';
import type { ConsultingRequestBody, MatchingRequestBody, NewCarGrade } from '@/api/rest/newCar.types';
import { useWrite } from '@/api/useWrite';
import type { Write } from '@/api/write';

/** The grade goes along for its name: stored requests do not tell its id. */
type Asked<Body> = { request: Body; grade: NewCarGrade };
type Consulting = ConsultingRequestBody & { carType: 'DOMESTIC' | 'IMPORTED' };

/** Nothing, zero and an empty text are stored alike, and a number may come back as a text. */
const plain = (value: unknown) => String(value || '');

/** Whether a stored request is the one that was sent: who has changed an answer since then wants another one. */
const isSame = <Body extends object>(
  stored: Partial<Record<keyof Body, unknown>>,
  sent: Body,
  fields: (keyof Body)[],
) => fields.every((field) => plain(stored[field]) === plain(sent[field]));

const consulting: Write<Asked<Consulting>, unknown> = {
  send: ({ request }) => newCar.postApplyConsulting(request),
  find: async ({ request, grade }) => {
    const { payload } = await newCar.getConsultingRequestList({ account_id: request.account_id, page: 0, size: 20 });
    return payload.content.find(
      (stored) =>
        stored.consulting_status === request.consulting_status &&
        stored.grade_name === grade.grade_name &&
        isSame({ ...stored, option_list: stored.options, interest_service_list: stored.interest_services }, request, [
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
  },
  refreshes: [keys.NEW_CAR_CONSULTING_REQUEST_LIST, keys.carPurchase.getNewNotification],
};

const matching: Write<Asked<MatchingRequestBody>, unknown> = {
  send: ({ request }) => newCar.postMatchingRequest(request),
  find: async ({ request, grade }) => {
    const { payload } = await newCar.getMatchingRequestList({ accountId: request.account_id, pageNo: 0 });
    return payload.content.find(
      (stored) =>
        stored.grade_name === grade.grade_name &&
        isSame({ ...stored, interest_service_list: stored.interest_services }, request, [
          'matching_status',
          'payment_type',
          'exterior_color_name',
          'installment_period',
          'installment_original_price',
          'hope_acceptance_region',
          'interest_service_list',
          'add_request',
        ]),
    );
  },
  refreshes: [keys.NEW_CAR_MATCHING_REQUEST_LIST, keys.carPurchase.getNewNotification],
};

export const usePostApplyConsultingMutation = () => useWrite(consulting);
export const usePostRequestMatchingMutation = () => useWrite(matching);
