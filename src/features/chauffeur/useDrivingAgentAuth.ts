import { drivingAgentBaseApi, setChauffeurKey } from '@/api/clients';
import type { ApiPayloadEnvelope } from '@/api/envelopes';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';

/** The service's own key for this account goes with every call of the chauffeur client. */
async function getAuthData() {
  const token = state.get(USER_ACCESS_TOKEN);
  const reply = await drivingAgentBaseApi
    .get<ApiPayloadEnvelope<{ authKey?: string } | null>>('/v2/driving-agent/auth')
    .catch(() => undefined);
  const authKey = reply?.data.payload?.authKey;
  // Somebody else may have signed in meanwhile.
  if (authKey && state.get(USER_ACCESS_TOKEN) === token) setChauffeurKey(authKey);
}

export const useDrivingAgentAuth = () => ({ getAuthData });
