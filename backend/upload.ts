/** An uploaded file. */
export class Upload {
  constructor(
    readonly name: string,
    readonly type: string,
    readonly bytes: Uint8Array<ArrayBuffer>,
  ) {}

  toJSON() {
    return { name: this.name, type: this.type, size: this.bytes.length };
  }
}

/** A record of the pairs; a name that comes more than once has the list of its values. */
export function recordOf<Value>(pairs: Iterable<[string, Value]>) {
  const record: Record<string, Value | Value[]> = {};
  for (const [name, value] of pairs) {
    const before = record[name];
    record[name] = before === undefined ? value : ([before, value].flat() as Value[]);
  }
  return record;
}

export async function jsonOf(request: Request): Promise<unknown> {
  const text = await request.text();
  return text ? JSON.parse(text) : undefined;
}

/** The body for handlers and tests. */
export async function bodyOf(request: Request): Promise<unknown> {
  const type = request.headers.get('content-type') ?? '';
  if (type.includes('json')) return jsonOf(request);
  if (!type.includes('form')) return undefined;
  // React Native's types know a form that can only be sent.
  const form = (await request.formData()) as unknown as Iterable<[string, string | File]>;
  const fields = [...form].map(async ([name, value]): Promise<[string, string | Upload]> => {
    if (typeof value === 'string') return [name, value];
    return [name, new Upload(value.name, value.type, new Uint8Array(await value.arrayBuffer()))];
  });
  return recordOf(await Promise.all(fields));
}
