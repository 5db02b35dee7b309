import { AxiosError, type AxiosResponse } from 'axios';
import { UnreadableReply } from '../envelopes';

/** Returns a part of a reply, or throws when the part has another form. */
type Reader<Value> = (part: unknown) => Value;
/** The parts of a reply that the screens need: a reader, or readers by the parts' names. */
type Form = Reader<unknown> | { [part: string]: Form };
type Formed<Asked> = Asked extends Reader<infer Value> ? Value : { [Part in keyof Asked]: Formed<Asked[Part]> };

const refuse = (): never => {
  throw new Error('Another form');
};
const partsOf = (value: unknown) =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
    ? (value as Record<PropertyKey, unknown>)
    : refuse();
const read = (value: unknown, form: Form): unknown => {
  if (typeof form === 'function') return form(value);
  const parts = { ...partsOf(value) };
  for (const [name, inner] of Object.entries(form)) parts[name] = read(parts[name], inner);
  return parts;
};

/** A list without its rows that are null. Rows that lack a part are left out only where they are drawn. */
export const list =
  <Row>(): Reader<Row[]> =>
  (value) =>
    Array.isArray(value) ? value.filter((row) => row !== null) : refuse();
/** Names the parts without which the record is useless: at least one, unless all may be missing. */
export const record =
  <Value extends object>(...needed: object extends Value ? [] : [keyof Value, ...(keyof Value)[]]): Reader<Value> =>
  (value) => {
    const parts = partsOf(value);
    return needed.every((name) => (parts[name] ?? null) !== null) ? (parts as Value) : refuse();
  };
export const number: Reader<number> = (value) => (typeof value === 'number' ? value : refuse());
/** For parts that the server may leave out. */
export const nullable =
  <Value>(reader: Reader<Value>): Reader<Value | null> =>
  (value) =>
    (value ?? null) === null ? null : reader(value);
/** For the answer to a write that counts as done whether or not the answer can be read. */
export const ifReadable =
  <Asked extends Form>(form: Asked): Reader<Formed<Asked> | undefined> =>
  (value) => {
    try {
      return read(value, form) as Formed<Asked>;
    } catch {
      return undefined;
    }
  };
/** A page of a list, as a payload. */
export const page = <Row>() => ({ content: list<Row>() });

type Call = Promise<AxiosResponse<unknown>>;

/** The whole reply. Rejects when the reply's body does not have the given form. */
export async function readReply<Asked extends Form>(call: Call, form?: Asked) {
  const answer = await call;
  try {
    return { ...answer, data: form ? read(answer.data, form) : answer.data } as AxiosResponse<Formed<Asked>>;
  } catch (cause) {
    const { url } = answer.config;
    // A text is JSON that was cut off, or a gateway's message. It counts as a broken connection: reads are repeated.
    if (typeof answer.data === 'string') throw new AxiosError(`${url} answered no data`, AxiosError.ERR_NETWORK);
    throw new UnreadableReply(`${url} answered in another form`, { cause });
  }
}
/** The reply's body. */
export const readBody = async <Asked extends Form>(call: Call, form?: Asked) => (await readReply(call, form)).data;
/** The reply's `payload`. */
export async function readPayload<Asked extends Form>(call: Call, form?: Asked) {
  const data = (await readBody(call, form && { payload: form })) as { payload?: unknown } | null;
  return (data?.payload ?? null) as Formed<Asked>;
}

/** A path with encoded values: a slash or question mark in a value stays part of it. */
export const path = (texts: TemplateStringsArray, ...values: (string | number | undefined)[]) =>
  String.raw({ raw: texts }, ...values.map((value) => encodeURIComponent(value ?? '')));

/** A multipart form of texts and files by their names; parts without a value are left out. */
export function multipart(parts: Record<string, string | Blob | undefined>) {
  const form = new FormData();
  for (const [name, value] of Object.entries(parts)) if (value !== undefined) form.append(name, value);
  return form;
}

/** For lists in a query: "type=A&type=B", not "type[]=A&type[]=B". */
export const REPEATED_KEYS = { indexes: null };
