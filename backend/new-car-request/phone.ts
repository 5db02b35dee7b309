import type { ApiPayloadEnvelope } from '@/api/envelopes';
import type { SMSCertificationState } from '@/api/rest/newCar.types';
import { httpError } from '../httpError';
import { get, post } from '../route';
import { now } from '../world';

/** Milliseconds for which a code is valid. */
const CODE_LIFETIME = 180_000;

/** Checks a buyer's phone number by a code in an SMS. */
export const phoneRoutes = [
  post('/api/newcar/v1/sms/certification', ({ world, body }): ApiPayloadEnvelope<{ tran_pr: string }> => {
    const { phone } = body as { phone?: string };
    if (!phone) throw httpError(400, 'phone');
    const { codes } = world.newCarRequest;
    const at = now(world);
    // Six digits that differ from code to code.
    const code = String(271_828 + codes.length * 31_415).slice(-6);
    codes.push({ code, at: at.getTime() });
    world.sms.push({ phone, text: `[카브린] 인증번호는 ${code}입니다.`, at: at.toISOString() });
    return { success: true, payload: { tran_pr: String(codes.length) } };
  }),
  get(
    '/api/newcar/v1/sms/certification/:tran_pr',
    ({ world, params, query }): ApiPayloadEnvelope<SMSCertificationState> => {
      const sentCode = world.newCarRequest.codes[Number(params.tran_pr) - 1];
      const isRight =
        sentCode?.code === query.certification_number && now(world).getTime() <= (sentCode?.at ?? 0) + CODE_LIFETIME;
      // 2: confirmed, 4: wrong or too late.
      return { success: true, payload: { tran_status: isRight ? '2' : '4' } };
    },
  ),
];
