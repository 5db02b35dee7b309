/** An uploaded file. */
export class Upload {
  constructor(
    readonly name: string,
    readonly type: string,
    readonly bytes: Uint8Array<ArrayBuffer>,
  ) {}

  /** The file as `/__world/calls` lists it, without its bytes. */
  toJSON() {
    return { name: this.name, type: this.type, size: this.bytes.length };
  }
}

/** An object with the value of each name. A name that occurs several times has a list of its values. */
export function groupByName<Value>(pairs: Iterable<[string, Value]>) {
  const record: Record<string, Value | Value[]> = {};
  for (const [name, value] of pairs) {
    const earlierValue = record[name];
    record[name] = earlierValue === undefined ? value : ([earlierValue, value].flat() as Value[]);
  }
  return record;
}

export async function readJson(request: Request): Promise<unknown> {
  const text = await request.text();
  return text ? JSON.parse(text) : undefined;
}

/** The JSON or form fields of a request. Other bodies are undefined. */
export async function readBody(request: Request): Promise<unknown> {
  const type = request.headers.get('content-type') ?? '';
  if (type.includes('json')) return readJson(request);
  if (!type.includes('form')) return undefined;
  // In React Native's types a form cannot be read.
  const form = (await request.formData()) as unknown as Iterable<[string, string | File]>;
  const fields = [...form].map(async ([name, value]): Promise<[string, string | Upload]> => {
    if (typeof value === 'string') return [name, value];
    return [name, new Upload(value.name, value.type, new Uint8Array(await value.arrayBuffer()))];
  });
  return groupByName(await Promise.all(fields));
}
