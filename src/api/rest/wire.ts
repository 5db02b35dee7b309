import { AxiosError, type AxiosResponse } from 'axios';

type Check<Value> = (value: unknown) => value is Value;
/** What a screen cannot do without in a reply: a check, or several by the names of the parts that they are for. */
type Form = Check<unknown> | { [part: string]: Form };
type Formed<Asked> = Asked extends Check<infer Value> ? Value : { [Part in keyof Asked]: Formed<Asked[Part]> };

const isRecord = (value: unknown): value is Record<PropertyKey, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
const fits = (value: unknown, form: Form): boolean =>
  typeof form === 'function'
    ? form(value)
    : isRecord(value) && Object.entries(form).every(([part, inner]) => fits(value[part], inner));

/** Its rows are not looked at: what one of them lacks costs that row only. */
export const list = <Row>() => Array.isArray as Check<Row[]>;
/** Names parts without which the record is of no use: one at least, unless it may lack them all. */
export const record =
  <Value extends object>(...needed: object extends Value ? [] : [keyof Value, ...(keyof Value)[]]) =>
  (value: unknown): value is Value =>
    isRecord(value) && needed.every((part) => (value[part] ?? null) !== null);
export const number = (value: unknown): value is number => typeof value === 'number';
export const boolean = (value: unknown): value is boolean => typeof value === 'boolean';
/** For what the server may leave out. */
export const orNull =
  <Value>(check: Check<Value>) =>
  (value: unknown): value is Value | null =>
    (value ?? null) === null || check(value);
/** A page of a list, as a payload. */
export const page = <Row>() => ({ content: list<Row>() });

type Call = Promise<AxiosResponse<unknown>>;

/** The whole reply. One that lacks its form has failed; without a form nothing is known of what it says. */
export async function reply<Asked extends Form>(call: Call, form?: Asked) {
  const answer = await call;
  if (form && !fits(answer.data, form)) {
    const { url } = answer.config;
    // Data that were cut off, or a word of something in between: as good as no reply.
    if (typeof answer.data === 'string') throw new AxiosError(`${url} answered no data`, AxiosError.ERR_NETWORK);
    throw new Error(`${url} answered in another form`);
  }
  return answer as AxiosResponse<Formed<Asked>>;
}
/** The reply's body. */
export const body = async <Asked extends Form>(call: Call, form?: Asked) => (await reply(call, form)).data;
/** What the body holds in its `payload`. */
export async function payload<Asked extends Form>(call: Call, form?: Asked) {
  const data = (await body(call, form && { payload: form })) as { payload?: unknown } | null;
  return (data?.payload ?? null) as Formed<Asked>;
}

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
