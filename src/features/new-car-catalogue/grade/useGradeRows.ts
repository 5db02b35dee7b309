import { useQuery } from '@tanstack/react-query';
import { carQuery } from '@/api/queries/cars';
import type { Id } from '@/api/rest/newCar.types';
import { carDetailQuery } from '../car/carDetailQuery';
import { selectDefaultOptionToList, selectSelectOptionToList } from '../spec/optionRows';
import { selectKeySpecToList } from '../spec/specRows';

export type Rows<Row> = { data?: Row[]; isLoadingError: boolean; refetch: () => unknown };

/**
 * A grade's most important specs, then its options. Rows are missing until they and all those before them have arrived:
 * no section of the page is pushed down by one that comes later.
 */
export function useGradeRows(gradeId: Id) {
  const spec = useQuery({ ...carDetailQuery.getGradeDetail(gradeId), select: selectKeySpecToList });
  const defaultOptions = useQuery({
    ...carQuery.getGradeDefaultOptionList({ gradeId }),
    select: selectDefaultOptionToList,
  });
  const selectOptions = useQuery({
    ...carQuery.getGradeSelectOptionList({ gradeId }),
    select: selectSelectOptionToList,
  });
  // Until then, a grade's data may come from a list of cars, without specs.
  const hasSpec = spec.isFetched;
  const hasDefaultOptions = hasSpec && defaultOptions.isFetched;
  return {
    spec: hasSpec ? spec : undefined,
    defaultOptions: hasDefaultOptions ? defaultOptions : undefined,
    selectOptions: hasDefaultOptions && selectOptions.isFetched ? selectOptions : undefined,
  };
}
