import { useCallback, useState } from 'react';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { openRoutes } from '@/core/navigation';
import type { TypedPhone } from '../buyer/usePhoneCheck';
import type { Colors } from '../color/colors';
import type { Answers } from '../form/applyForm';
import type { NewCarRequestRoutes, NewCarWizardParams, OptionItem } from '../routes';

/** What each step keeps for the user's return to it, for example after a correction in a step before. */
type Draft = {
  colors: Colors;
  options: OptionItem[];
  form: { answers: Answers; phone: TypedPhone };
};
type Kept<Step extends keyof Draft> = { value: Draft[Step]; modelId: number; gradeId: number };

/** The drafts, each under the navigation key of its request's first step. */
const drafts = new Map<string, { [Step in keyof Draft]?: Kept<Step> }>();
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
 * The navigation key of the first step of a step's request. A link may open a second request above the first one. The
 * steps of one request lie above each other in their order; any other step below belongs to another request.
 */
function firstStepKeyOf(stepKey: string) {
  const routes = openRoutes();
  const isInOrder = (index: number) => {
    const stepIndex = stepIndexOf(routes[index]);
    return stepIndex >= 0 && stepIndex < stepIndexOf(routes[index + 1]);
  };
  let firstIndex = routes.findIndex(({ key }) => key === stepKey);
  while (isInOrder(firstIndex - 1)) firstIndex -= 1;
  return routes[firstIndex]?.key ?? stepKey;
}

type StepRoute = { key: string; params: NewCarWizardParams<'selectedModel' | 'selectedGrade'> };

/**
 * `last`: the step as the user left it, if it was open before in the same request. Since then the user may have chosen
 * another grade or another model, to which not all of it belongs.
 */
export function useDraft<Step extends keyof Draft>(step: Step, { key, params }: StepRoute) {
  const { model_id: modelId } = params.selectedModel;
  const { grade_id: gradeId } = params.selectedGrade;
  const [firstStepKey] = useState(() => firstStepKeyOf(key));
  const [kept] = useState((): Kept<Step> | undefined => drafts.get(firstStepKey)?.[step]);
  const isSameModel = kept !== undefined && kept.modelId === modelId;
  return {
    last: kept?.value,
    isSameModel,
    isSameGrade: isSameModel && kept.gradeId === gradeId,
    save: useCallback(
      (value: Draft[Step]) => {
        drafts.set(firstStepKey, { ...drafts.get(firstStepKey), [step]: { value, modelId, gradeId } });
      },
      [firstStepKey, step, modelId, gradeId],
    ),
  };
}
