import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { openRoutes } from '@/core/navigation';
import type { TypedPhone } from '../buyer/usePhoneCheck';
import type { NewCarRequestRoutes } from '../routes';
import type { Answers } from './applyForm';

/** The filled-in part of a request form. */
type FormDraft = { answers: Answers; phone: TypedPhone };

/** The drafts, each under the navigation key of its request's first step. */
const drafts = new Map<string, FormDraft>();
// A sign-out deletes the drafts. A new token without a sign-out belongs to the same user, who goes on with the form.
state.sub(USER_ACCESS_TOKEN, () => {
  if (!state.get(USER_ACCESS_TOKEN)) drafts.clear();
});

const STEPS: string[] = [
  'NewCarPurchaseSelectBrand',
  'NewCarPurchaseSelectModel',
  'NewCarChoiceGrade',
  'NewCarChoiceColor',
  'NewCarPurchaseSelectOption',
  'NewCarPurchaseInputApplyForm',
] satisfies (keyof NewCarRequestRoutes)[];
const stepIndexOf = (route?: { name: string }) => STEPS.indexOf(route?.name ?? '');

/**
 * The navigation key of the first step of the form's request. A link may open a second request above the first one. The
 * steps of one request lie above each other in their order; any other step below belongs to another request.
 */
export function firstStepKeyOf(formKey: string) {
  const routes = openRoutes();
  const isInOrder = (index: number) => {
    const stepIndex = stepIndexOf(routes[index]);
    return stepIndex >= 0 && stepIndex < stepIndexOf(routes[index + 1]);
  };
  let firstIndex = routes.findIndex(({ key }) => key === formKey);
  while (isInOrder(firstIndex - 1)) firstIndex -= 1;
  return routes[firstIndex]?.key ?? formKey;
}

/** The form as the user left it, for example to choose another colour. */
export const loadDraft = (firstStepKey: string) => drafts.get(firstStepKey);

export const saveDraft = (firstStepKey: string, draft: FormDraft) => {
  drafts.set(firstStepKey, draft);
};
