import { AxiosError, type AxiosResponse } from 'axios';
import { type ApiPayloadEnvelope, EmptyReply, UnreadableReply } from '../envelopes';

/** Returns a value of a reply with its type, or throws when the value has another shape. */
type Parser<Value> = (value: unknown) => Value;
/** What the screens need of a reply: a parser, or parsers by the names of the reply's fields. */
type Shape = Parser<unknown> | { [field: string]: Shape };
type Parsed<Expected> =
  Expected extends Parser<infer Value> ? Value : { [Field in keyof Expected]: Parsed<Expected[Field]> };

const rejectShape = (): never => {
  throw new Error('Unexpected shape');
};
const fieldsOf = (value: unknown) =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
    ? (value as Record<PropertyKey, unknown>)
    : rejectShape();
const parse = (value: unknown, shape: Shape): unknown => {
  if (typeof shape === 'function') return shape(value);
  const fields = { ...fieldsOf(value) };
  for (const [name, fieldShape] of Object.entries(shape)) fields[name] = parse(fields[name], fieldShape);
  return fields;
};

/** A list, without rows that are null. The fields of its rows are not checked: a screen leaves out a broken row. */
export const list =
  <Row>(): Parser<Row[]> =>
  (value) =>
    Array.isArray(value) ? value.filter((row) => row !== null) : rejectShape();
/** A list in a payload, which the server may leave out when there are no rows. */
export const rows =
  <Row>(): Parser<Row[]> =>
  (value) =>
    list<Row>()(value ?? []);
/** `record<Car>('id')`: a record that must have these fields. At least one is named, unless all are optional. */
export const record =
  <Value extends object>(...required: object extends Value ? [] : [keyof Value, ...(keyof Value)[]]): Parser<Value> =>
  (value) => {
    const fields = fieldsOf(value);
    return required.every((name) => (fields[name] ?? null) !== null) ? (fields as Value) : rejectShape();
  };
export const number: Parser<number> = (value) => (typeof value === 'number' ? value : rejectShape());
/** A sum. It may come as a text, and as null when there is nothing to add up. */
export const sum: Parser<number> = (value) => {
  if (value === null) return 0;
  const amount = typeof value === 'string' && value !== '' ? Number(value) : value;
  return Number.isFinite(amount) ? number(amount) : rejectShape();
};
/** For a field that the server may leave out or send as null or an empty text. */
export const nullable =
  <Value>(parser: Parser<Value>): Parser<Value | null> =>
  (value) =>
    (value ?? '') === '' ? null : parser(value);
/** For writes that have succeeded even if their reply cannot be read: the reply is then undefined. */
export const ifReadable =
  <Expected extends Shape>(shape: Expected): Parser<Parsed<Expected> | undefined> =>
  (value) => {
    try {
      return parse(value, shape) as Parsed<Expected>;
    } catch {
      return undefined;
    }
  };
/** The payload of a paged endpoint. */
export const page = <Row>() => ({ content: list<Row>() });

type Call = Promise<AxiosResponse<unknown>>;

/** The whole reply. Rejects when its body does not have the expected shape. */
export async function readReply<Expected extends Shape>(call: Call, shape?: Expected) {
  const reply = await call;
  try {
    return { ...reply, data: shape ? parse(reply.data, shape) : reply.data } as AxiosResponse<Parsed<Expected>>;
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
  return (body?.payload ?? null) as Parsed<Expected>;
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
