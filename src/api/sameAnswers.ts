/** The server stores missing values, zero and empty texts alike, and may return a number as text. */
const normalize = (value: unknown) => (!value || value === '0' ? '' : String(value));

/** Whether a stored request has the same answers as the one that was sent, in these fields. */
export const areSameAnswers = <Field extends PropertyKey>(
  storedRequest: Partial<Record<Field, unknown>>,
  sentRequest: Partial<Record<Field, unknown>>,
  fields: readonly Field[],
) => fields.every((field) => normalize(storedRequest[field]) === normalize(sentRequest[field]));

type RequestedCar = { model_name: string; grade_name: string; price?: number | null };
const bareName = (name: string) => name.replace(/\(.*?\)|[^\p{L}\p{N}]/gu, '').toLowerCase();
const isSimilar = (first: string, second: string) => {
  const [firstName, secondName] = [bareName(first), bareName(second)];
  return firstName.includes(secondName) || secondName.includes(firstName);
};

/**
 * Whether a stored request is about this car: it has no ids of the car, and its host may write a name differently than the
 * catalogue, as in "The 5 시리즈" and "5시리즈 (G60)". The price then tells the car from one with a similar name, where the
 * reply has it.
 */
export const isSameCar = (stored: RequestedCar, car: RequestedCar) =>
  (stored.model_name === car.model_name && stored.grade_name === car.grade_name) ||
  (isSimilar(stored.model_name, car.model_name) &&
    isSimilar(stored.grade_name, car.grade_name) &&
    (stored.price ?? car.price) === car.price);
