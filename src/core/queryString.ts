type Value = string | number | boolean | null | undefined;

/**
 * The parameters of a call as text: "types=A&types=B" for a list. Missing values are left out. "sort" is sent only if it
 * is a text, never as a list.
 */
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
