/** Whether there is anything in a list or a text. */
export const hasLength = (value: { length: number } | null | undefined) => !!value && value.length > 0;

/** The same keys, each value behind the prefix and "/". */
export const formatQueryKeys = <Key extends string>(prefix: string, names: Record<Key, string>) =>
  Object.fromEntries(Object.entries(names).map(([key, name]) => [key, `${prefix}/${name}`])) as Record<Key, string>;
