import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { navigator } from '@/core/navigation';
import type { TypedPhone } from '../buyer/usePhoneCheck';
import type { NewCarRequestRoutes } from '../routes';
import type { Answers } from './applyForm';

/** The filled-in part of a request form. */
type Kept = { answers: Answers; phone: TypedPhone };

/** The kept forms, by the navigation key of their request's first step. */
const kept = new Map<string, Kept>();
// A sign-out removes the kept forms. A new token without one belongs to the same user, who goes on with the form.
state.sub(USER_ACCESS_TOKEN, () => {
  if (!state.get(USER_ACCESS_TOKEN)) kept.clear();
});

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
 * The navigation key of the first step of the form's request. A link may open a second request above the first one. The
 * steps of one request lie above each other in their order; any other step below belongs to another request.
 */
export function firstStepOf(formKey: string) {
  const routes = navigator.getRootState()?.routes ?? [];
  const isInOrder = (index: number) => {
    const place = placeOf(routes[index]);
    return place >= 0 && place < placeOf(routes[index + 1]);
  };
  let first = routes.findIndex(({ key }) => key === formKey);
  while (isInOrder(first - 1)) first -= 1;
  return routes[first]?.key ?? formKey;
}

/** The form as the user left it, for example to choose another colour. */
export const keptForm = (firstStep: string) => kept.get(firstStep);

export const keepForm = (firstStep: string, form: Kept) => {
  kept.set(firstStep, form);
};
