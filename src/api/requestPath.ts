/** Tells the back end where a consulting request was made; goes over the form's own fields. */
export const REQUEST_PATH = { requestPath: 'APP' } as const;
