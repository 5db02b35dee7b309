import { useState } from 'react';
import type { InputFeedback } from '@/design-system/FieldFeedback';
import { NewCarMultilineInput } from '@/design-system/NewCarMultilineInput';
import { RadioQuestion } from '../choices/RadioQuestion';

const HOPE_PURCHASE_TIME_LIST = ['1개월 이내', '1개월 초과 6개월 이내', '6개월 초과'].map((text) => ({
  id: text,
  text,
}));

export type QuestionForm = {
  hopePurchaseTime?: string;
  /** The additional question to the dealer, "추가 문의사항". */
  addRequest?: string;
};

type Props = {
  questionForm: QuestionForm;
  addRequestFeedback?: InputFeedback;
  addRequestMaxLength: number;
  onChangeForm: (form: QuestionForm) => unknown;
};

/** The planned time of purchase, and a free question to the dealer. */
export function QuestionSection({ questionForm, addRequestFeedback, addRequestMaxLength, onChangeForm }: Props) {
  const [hasFocus, setHasFocus] = useState(false);
  return (
    <>
      <RadioQuestion
        label="희망 구매 시점"
        buttonList={HOPE_PURCHASE_TIME_LIST}
        selectedId={questionForm.hopePurchaseTime}
        onPress={(hopePurchaseTime) => onChangeForm({ ...questionForm, hopePurchaseTime })}
      />
      <NewCarMultilineInput
        label="추가 문의사항"
        placeholder="(선택) 딜러에게 궁금한 점이나 요청하고 싶은 내용을 입력해주세요"
        maxTextLength={addRequestMaxLength}
        value={questionForm.addRequest ?? ''}
        feedback={addRequestFeedback}
        onChangeText={(addRequest) => onChangeForm({ ...questionForm, addRequest })}
        hasFocus={hasFocus}
        onFocus={() => setHasFocus(true)}
        onBlur={() => setHasFocus(false)}
      />
    </>
  );
}
