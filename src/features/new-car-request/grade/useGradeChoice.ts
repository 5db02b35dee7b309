import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { carQuery } from '@/api/queries/cars';
import { queryClient } from '@/api/queryClient';
import type { NewCarGrade } from '@/api/rest/newCar.types';
import type { Routes } from '@/core/navigation';
import { push } from '@/core/navigation';
import { brandTypeOf, serviceTypeOf, useWizardEvents } from '../step/useWizardEvents';
import { showNoPrice } from './showNoPrice';

/** The choice of a grade, which opens the next step. A grade without a price cannot be chosen. */
export function useGradeChoice(params: Routes['NewCarChoiceGrade']) {
  const { selectedBrand, selectedModel } = params;
  const [selectedId, setSelectedId] = useState<number>();
  const categoryQuery = carQuery.getModelCategory({ modelId: selectedModel.model_id });
  // Loads the category before a tap on a grade needs it for a marketing tag.
  useQuery(categoryQuery);
  const { send, setTag } = useWizardEvents(params);

  /** `grades`: all listed grades in their order. */
  const selectGrade = (selectedGrade: NewCarGrade, grades: readonly NewCarGrade[]) => {
    const { grade_id, price, fuel_type } = selectedGrade;
    setSelectedId(grade_id);
    if (!price) {
      // The user may have chosen another grade before the message closes.
      return showNoPrice({ onClose: () => setSelectedId((id) => (id === grade_id ? undefined : id)) });
    }
    send('NEW_CAR_GRADE_DONE_CLICK', {
      carBrand_Type: brandTypeOf(selectedBrand.is_domestic),
      buyCarService_type: serviceTypeOf(params),
      // The event has the fuel under this name, the tag below the model's category.
      carClassification: fuel_type,
    });
    void queryClient.ensureQueryData(categoryQuery).then(
      ({ payload }) => setTag({ carClassification: payload.categoryName }),
      () => {},
    );
    send('NEW_CAR_GRADE_FIND_INDEX_CLICK', {
      gradeTotal: grades.length,
      gradeSelected: grades.indexOf(selectedGrade) + 1,
    });
    return push('NewCarChoiceColor', { ...params, selectedGrade });
  };
  return { selectedId, selectGrade };
}
