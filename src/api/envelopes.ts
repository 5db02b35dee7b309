import { type AxiosResponse, isAxiosError } from 'axios';

/** Body of the account back end and of most platform endpoints. */
export type ApiDataEnvelope<Result> = { data: Result };
/** Body of the new-car, chauffeur and vehicle back ends. One whose `success` is false is a refusal. */
export type ApiPayloadEnvelope<Result> = { success?: boolean; payload: Result };
/** Payload of a paged endpoint. An empty page means that there is no further one. */
export type PayloadPage<Row> = { content: Row[] };
/** A page of `kavrinUrl`, whose bodies have no envelope. */
export type BarePage<Row> = { data: Row[]; page: { hasNext: boolean } };

/** Error body of `kavrinUrl`. */
export type ProblemDetailsError = {
  status: number;
  /** Address of the problem's type; its last segment names the error. */
  type: string;
  /** Result code of the card gateway, when the problem comes from there. */
  errorCode?: string;
};
/** Error body of the account back end and of car registration. */
export type ServiceErrorBody = {
  statusCode: number;
  message: string;
  /** At sign-in and sign-up: the provider of the account that exists already. */
  providerNm?: string;
};

const isReply = (error: unknown): error is AxiosResponse =>
  typeof error === 'object' && error !== null && 'status' in error && 'config' in error;

/** What the server answered to a call that failed; nothing when no answer came. */
export function errorReply<Body = unknown>(error: unknown): { status: number; body: Partial<Body> } | undefined {
  const reply = isAxiosError(error) ? error.response : isReply(error) ? error : undefined;
  if (!reply) return undefined;
  // A gateway in between may answer with a page or with nothing.
  const body = typeof reply.data === 'object' && reply.data !== null ? reply.data : {};
  return { status: reply.status, body };
}

/** The server has answered, but not what the call needs to know. After a write it may have done all that was asked. */
export class UnreadableReply extends Error {}

/** The call used up its time. A write may have been carried out all the same: read the state before repeating it. */
export const isTimeout = (error: unknown) =>
  isAxiosError(error) && !error.response && (error.code === 'ETIMEDOUT' || error.code === 'ECONNABORTED');
