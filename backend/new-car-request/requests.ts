import type { ApiPayloadEnvelope } from '@/api/envelopes';
import type { ConsultingRequestBody, MatchingRequestBody } from '@/api/rest/newCar.types';
import { httpError } from '../httpError';
import { gradeOf } from '../new-car-catalogue/catalogue';
import { post, type RequestContext } from '../route';
import { now } from '../world';

/** The `consulting_type` by the last part of the path. */
const CONSULTING_TYPES = { DOMESTIC: 'MATCHING_DOMESTIC', IMPORTED: 'MATCHING_IMPORT' } as const;

const reply = <Payload>(payload: Payload): ApiPayloadEnvelope<Payload> => ({ success: true, payload });
const nextId = (records: { id: number }[]) => Math.max(0, ...records.map(({ id }) => id)) + 1;

/** The fields that both kinds of request share. Cars that are not in the catalogue are refused. */
function commonFields({ world, requireAccount, body }: RequestContext) {
  const { grade_id, model_id, brand_id, exterior_color_name, name, phone } = body as MatchingRequestBody;
  const grade = gradeOf(grade_id);
  if (grade?.model.id !== model_id || grade.model.brand.id !== brand_id) throw httpError(400, 'brand, model or grade');
  if (!name || !phone) throw httpError(400, 'name or phone');
  return {
    accountId: requireAccount().id,
    gradeId: grade.id,
    colour: exterior_color_name,
    at: now(world),
    name,
    phone,
  };
}

export const requestRoutes = [
  post('/api/newcar/v2/matching/request', (context) => {
    const { requests } = context.world.newCarHistory;
    const body = context.body as MatchingRequestBody;
    const id = nextId(requests);
    requests.push({
      ...commonFields(context),
      id,
      innerColour: body.inner_color_name,
      matching_status: body.matching_status,
      payment_type: body.payment_type,
      installment_period: body.installment_period,
      installment_original_price: body.installment_original_price,
      hope_acceptance_region: body.hope_acceptance_region,
      interest_services: body.interest_service_list,
      add_request: body.add_request,
    });
    return reply({ matching_request_id: id });
  }),
  post('/api/newcar/v2/consulting/request/:carType', (context) => {
    const { consultations } = context.world.newCarHistory;
    const consulting_type = CONSULTING_TYPES[context.params.carType as keyof typeof CONSULTING_TYPES];
    if (!consulting_type) throw httpError(404, 'DOMESTIC or IMPORTED');
    const body = context.body as ConsultingRequestBody;
    const id = nextId(consultations);
    consultations.push({
      ...commonFields(context),
      id,
      consulting_type,
      consulting_status: body.consulting_status,
      payment_type: body.payment_type,
      contract_period: body.contract_period,
      warranty_price: body.warranty_price,
      warranty_percent: body.warranty_percent,
      inner_color_name: body.inner_color_name,
      options: body.option_list,
      expected_car_price: body.expected_car_price,
      insurance_age: body.insurance_age,
      consulting_method: body.consulting_method,
      employment_type: body.employment_type,
      hope_acceptance_region: body.hope_acceptance_region,
      interest_services: body.interest_service_list,
      add_request: body.add_request,
    });
    return reply({ consulting_request_id: id });
  }),
];
