import { localSettings } from '@/core/settings.types';

/** Thrown by handlers: the call fails with this status, in the error form of its host. */
export class HttpError extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly extraFields: object,
  ) {
    super(message);
  }
}

/** `more`: further fields of the error's body, or others in their place. */
export const httpError = (status: number, message = '', more: object = {}) => new HttpError(status, message, more);

const PROBLEMS: Record<number, string> = {
  400: 'BAD_REQUEST',
  401: 'UNAUTHORIZED',
  403: 'FORBIDDEN',
  404: 'NOT_FOUND',
  409: 'STATE_VIOLATION',
};
const { PROBLEM_TYPE_HOST } = localSettings('');

const hasPayload = (path: string) => /^\/api\/(newcar|platform|vehicle\/v2)\//.test(path);

/** The body of an error; each host has its own form. */
export function errorBody(path: string, status: number, message: string) {
  if (path.startsWith('/api/main/')) {
    const name = PROBLEMS[status] ?? 'INTERNAL_SERVER_ERROR';
    return { status, type: `${PROBLEM_TYPE_HOST}/errors/${name}`, detail: message };
  }
  return hasPayload(path) ? { success: false, payload: null, message } : { statusCode: status, message };
}
