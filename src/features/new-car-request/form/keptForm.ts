import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { navigator } from '@/core/navigation';
import type { TypedPhone } from '../buyer/usePhoneCheck';
import type { NewCarRequestRoutes } from '../routes';
import type { Answers } from './applyForm';

type Kept = { answers: Answers; phone: TypedPhone };

/** By the key of the step that a request began with. */
const kept = new Map<string, Kept>();
state.sub(USER_ACCESS_TOKEN, () => kept.clear());

const STEPS: string[] = [
  'NewCarPurchaseSelectBrand',
  'NewCarPurchaseSelectModel',
  'NewCarChoiceGrade',
  'NewCarChoiceColor',
  'NewCarPurchaseSelectOption',
  'NewCarPurchaseInputApplyForm',
] satisfies (keyof NewCarRequestRoutes)[];
const placeOf = (route?: { name: string }) => STEPS.indexOf(route?.name ?? '');

/**
 * The step that the form's request began with. A link may have opened a second request above the first one: below a
 * step only earlier ones belong to it.
 */
export function firstStepOf(formKey: string) {
  const routes = navigator.getRootState()?.routes ?? [];
  let first = routes.findIndex(({ key }) => key === formKey);
  let place = STEPS.length - 1;
  for (let below = placeOf(routes[first - 1]); below >= 0 && below < place; below = placeOf(routes[first - 1])) {
    first -= 1;
    place = below;
  }
  return routes[first]?.key ?? formKey;
}

/** What was filled in before the user went back to choose another colour, for example. */
export const keptForm = (firstStep: string) => kept.get(firstStep);

export const keepForm = (firstStep: string, form: Kept) => {
  kept.set(firstStep, form);
};
