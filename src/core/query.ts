type Value = string | number | boolean | null | undefined;

/** Query parameters as text: "types=A&types=B" for a list. Missing values and a list under "sort" are left out. */
export const arrayParamsSerializer = (params: Record<string, Value | readonly Value[]>) =>
  Object.entries(params)
    .filter(([key, value]) => !(key === 'sort' && Array.isArray(value)))
    .flatMap(([key, value]) =>
      [value]
        .flat()
        .filter((item) => item !== null && item !== undefined)
        .map((item) => `${encodeURIComponent(key)}=${encodeURIComponent(item)}`),
    )
    .join('&');
