import { koreanDay } from '@/core/date';
import { plainText } from '@/core/format';

/** Returns a value of a reply with its type, or throws when the value has another shape. */
type Parser<Value> = (value: unknown) => Value;
/** What a value of a reply looks like: a parser, or for a record the shapes of its fields. Other fields stay as they are. */
export type Shape = Parser<unknown> | { readonly [field: string]: Shape };
type Flat<Fields> = { [Name in keyof Fields]: Fields[Name] };
type OptionalField<Fields> = {
  [Name in keyof Fields]: undefined extends Reply<Fields[Name]> ? Name : never;
}[keyof Fields];
/** The type of a value with this shape: `type Car = Reply<typeof car>`. */
export type Reply<Expected> =
  Expected extends Parser<infer Value>
    ? Value
    : Flat<
        { [Name in keyof Expected as Exclude<Name, OptionalField<Expected>>]: Reply<Expected[Name]> } & {
          [Name in keyof Expected as Extract<Name, OptionalField<Expected>>]?: Reply<Expected[Name]>;
        }
      >;

const rejectShape = (): never => {
  throw new Error('Unexpected shape');
};

/** Turns a shape into its parser. */
export function parserOf<Expected extends Shape>(shape: Expected): Parser<Reply<Expected>>;
export function parserOf(shape: Shape): Parser<unknown> {
  if (typeof shape === 'function') return shape;
  const fields = Object.entries(shape).map(([name, fieldShape]) => [name, parserOf(fieldShape)] as const);
  return (value) => {
    if (typeof value !== 'object' || value === null || Array.isArray(value)) return rejectShape();
    const record: { [field: string]: unknown } = { ...value };
    for (const [name, parse] of fields) {
      const field = parse(record[name]);
      if (field !== record[name]) record[name] = field;
    }
    return record;
  };
}

/** A number, which may come as text. */
export const number: Parser<number> = (value) => {
  const amount = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof amount === 'number' && Number.isFinite(amount) ? amount : rejectShape();
};
/** A number that people know without a fraction, such as an amount in won: the services' own sums may have one. */
export const rounded: Parser<number> = (value) => Math.round(number(value));
/** An amount that is 0 where the server sends none, or a blank text. */
export const sum: Parser<number> = (value) =>
  ((typeof value === 'string' ? value.trim() : value) ?? '') === '' ? 0 : number(value);

export const textOrNumber: Parser<string | number> = (value) =>
  typeof value === 'string' || typeof value === 'number' ? value : rejectShape();
export const text: Parser<string> = (value) => String(textOrNumber(value));
/** A text that is only shown: without it, nothing is. */
export const label: Parser<string> = (value) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';
/** A label that editors have written for a web page. */
export const editedLabel: Parser<string> = (value) => plainText(label(value));
/** The same in one line. */
export const title: Parser<string> = (value) => editedLabel(value).replaceAll('\n', ' ');
/** A text that is one of these, as far as the app knows. It may be another one, or empty. */
export const code = <Known extends string>() => label as Parser<Known>;

/** Yes or no: without it, no. */
export const flag: Parser<boolean> = (value) => ['true', '1', 'Y'].includes(String(value));
export const boolean: Parser<boolean> = (value) =>
  flag(value) || (['false', '0', 'N'].includes(String(value)) ? false : rejectShape());

/** A day, as YYYY-MM-DD: some back ends send it as a moment. Empty if it cannot be read. */
export const day: Parser<string> = (value) => {
  const date = koreanDay(textOrNumber(value));
  return date.isValid() ? date.format('YYYY-MM-DD') : '';
};

/** Year, month from 1, day, hour, minute, second. Further elements have no meaning and may be anything. */
export const dateArray: Parser<number[]> = (value) =>
  Array.isArray(value) && value.length >= 3 ? value.slice(0, 6).map(number) : rejectShape();

/** For a field that the server may leave out. One that cannot be read is missing too. */
export const optional = <Expected extends Shape>(shape: Expected): Parser<Reply<Expected> | null | undefined> => {
  const parse = parserOf(shape);
  return (value) => {
    if (value === null || value === undefined) return value;
    try {
      return parse(value);
    } catch {
      return null;
    }
  };
};

/** A list. A row that does not have its shape is left out; if that is true of every row, the list cannot be read. */
export const list = <Row extends Shape>(row: Row): Parser<Reply<Row>[]> => {
  const parse = optional(row);
  return (value) => {
    const sentRows = Array.isArray(value) ? value.filter((item) => item !== null) : rejectShape();
    const readableRows = sentRows.map(parse).filter((item) => item !== null) as Reply<Row>[];
    return readableRows.length > 0 || sentRows.length === 0 ? readableRows : rejectShape();
  };
};
/** A list that the server may leave out when it has no rows. */
export const rows = <Row extends Shape>(row: Row): Parser<Reply<Row>[]> => {
  const parse = list(row);
  return (value) => parse(value ?? []);
};
/**
 * The list of a whole reply: without rows it may come as null. A reply that does not have it at all says something else,
 * perhaps that the read has failed.
 */
export const listOrNull = <Row extends Shape>(row: Row): Parser<Reply<Row>[]> => {
  const parse = list(row);
  return (value) => parse(value === null ? [] : value);
};
/** The payload of a paged endpoint: without rows, it or its list may be null. */
export const page = <Row extends Shape>(row: Row) => {
  const parse = parserOf({ content: listOrNull(row) });
  return (payload: unknown) => parse(payload === null ? { content: [] } : payload);
};

const isNone = (value: unknown) =>
  (value ?? '') === '' || (typeof value === 'object' && !Array.isArray(value) && Object.keys(value ?? {}).length === 0);
/** For a payload that may be missing, null, an empty text or an empty record. */
export const nullable = <Expected extends Shape>(shape: Expected): Parser<Reply<Expected> | null> => {
  const parse = parserOf(shape);
  return (value) => (isNone(value) ? null : parse(value));
};
/** For writes that have succeeded even if their reply cannot be read: the reply is then undefined. */
export const ifReadable = <Expected extends Shape>(shape: Expected): Parser<Reply<Expected> | undefined> => {
  const parse = optional(shape);
  return (value) => parse(value) ?? undefined;
};
