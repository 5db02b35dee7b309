/** Whether a list or text has anything in it. */
export const hasLength = (value: { length: number } | null | undefined) => !!value && value.length > 0;

/** Puts the prefix and "/" before each value: `{ list: 'getList' }` becomes `{ list: 'car/getList' }`. */
export const formatQueryKeys = <Key extends string>(prefix: string, names: Record<Key, string>) =>
  Object.fromEntries(Object.entries(names).map(([key, name]) => [key, `${prefix}/${name}`])) as Record<Key, string>;
