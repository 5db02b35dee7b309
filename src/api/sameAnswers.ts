/** The server stores missing values, zero and empty texts alike, and may return a number as text. */
const normalize = (value: unknown) => (!value || value === '0' ? '' : String(value));

/** Whether a stored request has the same answers as the one that was sent, in these fields. */
export const areSameAnswers = <Field extends PropertyKey>(
  storedRequest: Partial<Record<Field, unknown>>,
  sentRequest: Partial<Record<Field, unknown>>,
  fields: readonly Field[],
) => fields.every((field) => normalize(storedRequest[field]) === normalize(sentRequest[field]));
