/** Tells the back end where a consultation was asked for; replaces the form's own fields. */
export const REQUEST_PATH = { requestPath: 'APP' } as const;
