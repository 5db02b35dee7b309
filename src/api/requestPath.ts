/** Part of each request for a consultation: tells the back end that the request comes from the app. */
export const REQUEST_PATH = { requestPath: 'APP' } as const;
