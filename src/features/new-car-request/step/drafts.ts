import { useCallback, useState } from 'react';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import type { TypedPhone } from '../buyer/usePhoneCheck';
import type { Colors } from '../color/colors';
import type { Answers } from '../form/applyForm';
import type { NewCarWizardParams, OptionItem } from '../routes';

/** What each step keeps for the user's return to it, for example after a correction in a step before. */
type Draft = {
  colors: Colors;
  options: OptionItem[];
  form: { answers: Answers; phone: TypedPhone };
};
type Kept<Step extends keyof Draft> = { value: Draft[Step]; modelId: number; gradeId: number };

/** Keeps what users have typed, each draft under the key of its record, until they sign out. */
export function createDrafts<Key, Value>() {
  const drafts = new Map<Key, Value>();
  // A new token without a sign-out belongs to the same user, who goes on with the form.
  state.sub(USER_ACCESS_TOKEN, () => {
    if (!state.get(USER_ACCESS_TOKEN)) drafts.clear();
  });
  return drafts;
}

/** The drafts, each under the `requestKey` of its request. A request that has been sent or given up has none. */
export const requestDrafts = createDrafts<string | undefined, { [Step in keyof Draft]?: Kept<Step> }>();

type StepRoute = { key: string; params: NewCarWizardParams<'selectedModel' | 'selectedGrade'> };

/**
 * `last`: the step as the user left it, if it was open before in the same request. Since then the user may have chosen
 * another grade or another model, to which not all of it belongs.
 */
export function useDraft<Step extends keyof Draft>(step: Step, { key, params }: StepRoute) {
  const { model_id: modelId } = params.selectedModel;
  const { grade_id: gradeId } = params.selectedGrade;
  const { requestKey = key } = params;
  const [kept] = useState((): Kept<Step> | undefined => requestDrafts.get(requestKey)?.[step]);
  const isSameModel = kept !== undefined && kept.modelId === modelId;
  return {
    requestKey,
    last: kept?.value,
    isSameModel,
    isSameGrade: isSameModel && kept.gradeId === gradeId,
    save: useCallback(
      (value: Draft[Step]) => {
        requestDrafts.set(requestKey, { ...requestDrafts.get(requestKey), [step]: { value, modelId, gradeId } });
      },
      [requestKey, step, modelId, gradeId],
    ),
  };
}
