import type { ApiPayloadEnvelope } from '@/api/envelopes';
import type {
  InsuranceConsultBody,
  SponsoredInsuranceFound,
  SponsoredInsuranceLookup,
  SponsoredInsurancePolicy,
} from '@/api/rest/driver.types';
import type {
  SponsoredEmergencyCount,
  SponsoredEmergencyHistory,
  SponsoredEmergencyRequest,
  SponsoredEmergencyResult,
} from '@/api/rest/insuranceSponsoredEmergency.types';
import { SPONSORED_INSURANCE_COMPANY } from '@/core/constants/codes';
import { hasPolicyEnded, renewalDay } from '@/core/policy';
import { localSettings } from '@/core/settings.types';
import { requireApiKey } from '../gateway';
import { httpError } from '../httpError';
import { get, post, type RequestContext } from '../route';
import { now } from '../world';
import { padText, policyReply } from './seed';

const { NEW_CAR_DRIVER_KEY, INSURANCE_PARTNER_CODE } = localSettings('');

/** The user's car with its policy and its requests for roadside help. */
function findInsuredCar({ world, requireOwn }: Pick<RequestContext, 'world' | 'requireOwn'>, id: unknown) {
  const car = requireOwn(world.myCar.cars.find(({ vehicleId }) => vehicleId === Number(id)));
  const isSponsored = SPONSORED_INSURANCE_COMPANY.includes(car.insuranceCompanyId ?? 0);
  return {
    car,
    policy: isSponsored ? world.insurance.policies.find(({ plate }) => plate === car.vehicleNumber) : undefined,
    dispatches: world.insurance.dispatches.filter(({ vehicleId }) => vehicleId === car.vehicleId),
  };
}

const policyRoutes = [
  get('/api/driver/insurances/:vehicleId', (context): SponsoredInsurancePolicy[] => {
    const { policy } = findInsuredCar(context, context.params.vehicleId);
    return policy ? [policyReply(policy)] : [];
  }),
  post('/api/driver/insurances/:vehicleId/:insuranceCompanyId', (context): SponsoredInsuranceFound => {
    const { car } = findInsuredCar(context, context.params.vehicleId);
    const insurer = Number(context.params.insuranceCompanyId);
    const { id_no, car_no, insurance_subscriber } = context.body as SponsoredInsuranceLookup;
    const policy = context.world.insurance.policies.find(
      ({ plate, idNo, subscriber }) => plate === car_no && idNo === id_no && subscriber === insurance_subscriber,
    );
    // The insurer's system adds blanks to a date. Blanks alone: it has found no policy.
    if (!policy || !SPONSORED_INSURANCE_COMPANY.includes(insurer)) return { insurance_start_dt: '        ' };
    // The insurer tells when the present policy has begun: people renew theirs each year.
    const today = now(context.world);
    if (hasPolicyEnded(policy.start, today)) {
      policy.start = renewalDay(policy.start, today).format('YYYY-MM-DD');
    }
    const start = policy.start.replaceAll('-', '');
    Object.assign(car, { insuranceCompanyId: insurer, insuranceJoinDate: start });
    return { insurance_start_dt: `${start}  ` };
  }),
  /** Stands in for a partner's server on another origin. It knows our app by `p_code` and has no sign-in. */
  post('/api/cx/api/tm_regist/', ({ world, body }) => {
    const { p_code, next_col, estimate_type, ...consult } = body as InsuranceConsultBody & Record<string, string>;
    if (p_code !== INSURANCE_PARTNER_CODE || next_col !== 'tm_regist' || estimate_type !== 'CM') throw httpError(403);
    if (!consult.name || !consult.car_num || !consult.phone1) throw httpError(400, 'name, car_num, phone1');
    world.insurance.consults.push(consult);
    return Response.json({ result: 'success' }, { headers: { 'access-control-allow-origin': '*' } });
  }),
];

const roadsideRoutes = requireApiKey('x-api-key', NEW_CAR_DRIVER_KEY, [
  get('/api/newcar/v1/driver/insurance/info/:vehicle_id', (context): ApiPayloadEnvelope<SponsoredEmergencyHistory> => {
    const { dispatches } = findInsuredCar(context, context.params.vehicle_id);
    return {
      success: true,
      payload: {
        req_list: dispatches.map(({ requestCode, calledAt }) => ({
          request_code: padText(requestCode),
          call_date: calledAt,
        })),
      },
    };
  }),
  get(
    '/api/newcar/v1/driver/insurance/hicarCnt/:vehicle_id',
    (context): ApiPayloadEnvelope<SponsoredEmergencyCount | null> => {
      const { car, policy, dispatches } = findInsuredCar(context, context.params.vehicle_id);
      // The insurer knows nothing of a car that is insured elsewhere.
      if (car.insuranceCompanyId && !policy) return { success: true, payload: null };
      return {
        success: true,
        payload: { totalCnt: policy?.dispatchLimit ?? 0, usedCnt: policy ? dispatches.length : 0 },
      };
    },
  ),
  post('/api/newcar/v1/driver/insurance/hyundai', (context): ApiPayloadEnvelope<SponsoredEmergencyResult> => {
    const { vehicle_id, phone_no, request_code } = context.body as SponsoredEmergencyRequest;
    const { policy, dispatches } = findInsuredCar(context, vehicle_id);
    // An account without a phone number sends an empty text.
    if (!/^\d*$/.test(phone_no) || !/^[1-7]$/.test(request_code)) throw httpError(400, 'phone_no, request_code');
    // The code 9 stands for any reason other than the network or the car's place.
    const refusal = { szRetCode: '0', szMsgType: padText('9') };
    if (!policy || dispatches.length >= policy.dispatchLimit) return { success: true, payload: refusal };
    const calledAt = now(context.world).toISOString();
    context.world.insurance.dispatches.unshift({ vehicleId: vehicle_id, requestCode: request_code, calledAt });
    return { success: true, payload: { szRetCode: padText('1'), szMsgType: padText('') } };
  }),
]);

export const insuranceRoutes = [...policyRoutes, ...roadsideRoutes];
