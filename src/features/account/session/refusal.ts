import { errorReply, isTemporary, type ServiceErrorBody } from '@/api/envelopes';
import type { ProviderName } from '@/api/rest/auth.types';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';

const PROVIDER_NAME_LABEL: Record<ProviderName, string> = {
  kavrin: '카브린 이메일',
  kakao: '카카오',
  google: '구글',
  apple: '애플',
};

/**
 * The server's answer if it has refused the typed data; undefined after a lost connection or a temporary error. A
 * status code in the reply's body counts before the reply's own.
 */
export function refusalOf(error: unknown): Partial<ServiceErrorBody> | undefined {
  const reply = errorReply<ServiceErrorBody>(error);
  return reply && !isTemporary(reply.body.statusCode ?? reply.status) ? reply.body : undefined;
}

/** Whether the server has refused the user because the mail address or social account belongs to an account already. */
export const isAlreadySignedUp = (refusal?: Partial<ServiceErrorBody>) => refusal?.statusCode === 409;

/** The Korean name of the service that the existing account signs in with. */
export const providerLabel = (refusal?: Partial<ServiceErrorBody>) =>
  PROVIDER_NAME_LABEL[refusal?.providerNm as ProviderName] ?? '';

export const showNetworkError = () => dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
