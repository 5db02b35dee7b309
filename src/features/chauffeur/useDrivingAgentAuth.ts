import { drivingAgentBaseApi, setChauffeurKey } from '@/api/clients';
import type { ApiPayloadEnvelope } from '@/api/envelopes';

/** The service's own key for this account goes with every call of the chauffeur client. */
async function getAuthData() {
  const reply = await drivingAgentBaseApi
    .get<ApiPayloadEnvelope<{ authKey?: string } | null>>('/v2/driving-agent/auth')
    .catch(() => undefined);
  const authKey = reply?.data.payload?.authKey;
  if (authKey) setChauffeurKey(authKey);
}

export const useDrivingAgentAuth = () => ({ getAuthData });
