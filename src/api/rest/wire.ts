import { AxiosError, type AxiosResponse } from 'axios';
import { type ApiPayloadEnvelope, EmptyReply, UnreadableReply } from '../envelopes';
import { parserOf, type Reply, type Shape } from './shapes';

type Call = Promise<AxiosResponse<unknown>>;

/** The whole reply. Rejects when its body does not have the expected shape. */
export async function readReply<Expected extends Shape>(call: Call, shape?: Expected) {
  const reply = await call;
  try {
    return { ...reply, data: shape ? parserOf(shape)(reply.data) : reply.data } as AxiosResponse<Reply<Expected>>;
  } catch (cause) {
    const { url } = reply.config;
    // A text is JSON that was cut off, or a gateway's message. It counts as a broken connection, so reads are retried.
    if (typeof reply.data === 'string') throw new AxiosError(`${url} answered no data`, AxiosError.ERR_NETWORK);
    const { success, payload } = (reply.data ?? {}) as Partial<ApiPayloadEnvelope<unknown>>;
    const Failure = success && (payload ?? null) === null ? EmptyReply : UnreadableReply;
    throw new Failure(`${url} answered in an unexpected shape`, { cause });
  }
}
/** The reply's body. */
export const readBody = async <Expected extends Shape>(call: Call, shape?: Expected) =>
  (await readReply(call, shape)).data;
/** The `payload` of the reply's body. */
export async function readPayload<Expected extends Shape>(call: Call, shape?: Expected) {
  const body = (await readBody(call, shape && { payload: shape })) as { payload?: unknown } | null;
  return (body?.payload ?? null) as Reply<Expected>;
}

/**
 * For paths: path`/cars/${id}` encodes the values, so that a slash or question mark in them does not change the path.
 */
export const path = (texts: TemplateStringsArray, ...values: (string | number | undefined)[]) =>
  String.raw({ raw: texts }, ...values.map((value) => encodeURIComponent(value ?? '')));

type Fields = Record<string, string | Blob | undefined>;

export const isEmptyForm = (fields: Fields) => Object.values(fields).every((value) => value === undefined);

/** A multipart form with these fields; those without a value are left out. Phones cannot send one without any. */
export function multipart(fields: Fields) {
  if (isEmptyForm(fields)) throw new Error('A form without fields cannot be sent');
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) if (value !== undefined) form.append(name, value);
  return form;
}

/** As `paramsSerializer`, for lists in a query: "type=A&type=B", not "type[]=A&type[]=B". */
export const REPEATED_KEYS = { indexes: null };
