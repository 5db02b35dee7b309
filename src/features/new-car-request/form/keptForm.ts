import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { navigator } from '@/core/navigation';
import type { TypedPhone } from '../buyer/usePhoneCheck';
import type { NewCarRequestRoutes } from '../routes';
import type { Answers } from './applyForm';

/** The filled-in part of a request form. */
type Kept = { answers: Answers; phone: TypedPhone };

/** The kept forms, by the key of the first step of their request. */
const kept = new Map<string, Kept>();
// A new token without a sign-out between is the same user's, who goes on with the form.
state.sub(USER_ACCESS_TOKEN, () => state.get(USER_ACCESS_TOKEN) || kept.clear());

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
 * The key of the first step of the form's request. A link may open a second request above the first one. The steps
 * of one request come in their order, so a later step below an earlier one belongs to another request.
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

/** The form as the user left it, for example to choose another colour. */
export const keptForm = (firstStep: string) => kept.get(firstStep);

export const keepForm = (firstStep: string, form: Kept) => {
  kept.set(firstStep, form);
};
