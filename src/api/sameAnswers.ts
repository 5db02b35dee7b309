/** Missing values, zero and empty texts are stored alike, and a number may come back as a text. */
const plain = (value: unknown) => (!value || value === '0' ? '' : String(value));

/** Whether a stored request has the answers that were sent. */
export const areSameAnswers = <Field extends PropertyKey>(
  stored: Partial<Record<Field, unknown>>,
  sent: Partial<Record<Field, unknown>>,
  fields: readonly Field[],
) => fields.every((field) => plain(stored[field]) === plain(sent[field]));
