import { localSettings } from '@/core/settings.types';

/** When a handler throws this, the call fails with this status. */
export class HttpError extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly extraFields: object,
  ) {
    super(message);
  }
}

/** `extraFields` are added to the error's body, or replace its usual fields. */
export const httpError = (status: number, message = '', extraFields: object = {}) =>
  new HttpError(status, message, extraFields);

const PROBLEMS: Record<number, string> = {
  400: 'BAD_REQUEST',
  401: 'UNAUTHORIZED',
  403: 'FORBIDDEN',
  404: 'NOT_FOUND',
  409: 'STATE_VIOLATION',
};
const { PROBLEM_TYPE_HOST } = localSettings('');

const hasPayload = (path: string) => /^\/api\/(newcar|platform|vehicle\/v2)\//.test(path);

/** The body of an error. The service's back ends write errors in three different ways. */
export function errorBody(path: string, status: number, message: string) {
  if (path.startsWith('/api/main/')) {
    const name = PROBLEMS[status] ?? 'INTERNAL_SERVER_ERROR';
    return { status, type: `${PROBLEM_TYPE_HOST}/errors/${name}`, detail: message };
  }
  return hasPayload(path) ? { success: false, payload: null, message } : { statusCode: status, message };
}
