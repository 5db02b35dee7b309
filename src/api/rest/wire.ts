import type { AxiosResponse } from 'axios';
import type { ApiPayloadEnvelope } from '@/api/envelopes';

type Reply<Body> = Promise<AxiosResponse<Body>>;

/** The reply's body. */
export const body = async <Body>(reply: Reply<Body>) => (await reply).data;

/** What the body holds in its `payload`; null when that is absent, for the query cache refuses undefined. */
export const payload = async <Result>(reply: Reply<ApiPayloadEnvelope<Result>>) =>
  (await reply).data.payload ?? (null as Result);

/** A path whose inserted values are encoded: a slash or a question mark in one stays part of it. */
export const path = (texts: TemplateStringsArray, ...values: (string | number | undefined)[]) =>
  String.raw({ raw: texts }, ...values.map((value) => encodeURIComponent(value ?? '')));

/** A form of texts and files by the parts' names; absent ones are left out. */
export function multipart(parts: Record<string, string | Blob | undefined>) {
  const form = new FormData();
  for (const [name, value] of Object.entries(parts)) if (value !== undefined) form.append(name, value);
  return form;
}

/** Lists in a query repeat the bare key instead of one with brackets. */
export const REPEATED_KEYS = { indexes: null };
