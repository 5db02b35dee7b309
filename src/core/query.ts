type Value = string | number | boolean | null | undefined;

/** Query parameters as text: a list repeats its key; absent values and a list under "sort" are left out. */
export const arrayParamsSerializer = (params: Record<string, Value | readonly Value[]>) =>
  Object.entries(params)
    .filter(([key, value]) => !(key === 'sort' && Array.isArray(value)))
    .flatMap(([key, value]) =>
      [value]
        .flat()
        .filter((one) => one !== null && one !== undefined)
        .map((one) => `${encodeURIComponent(key)}=${encodeURIComponent(one)}`),
    )
    .join('&');
