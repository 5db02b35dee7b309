import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { carQuery } from '@/api/queries/cars';
import type { Id } from '@/api/rest/newCar.types';
import { carDetailQuery } from '../car/carDetailQuery';
import { selectDefaultOptionToList, selectSelectOptionToList } from '../spec/optionRows';
import { selectKeySpecToList } from '../spec/specRows';

export type Rows<Row> = { data?: Row[]; isLoadingError: boolean; refetch: () => unknown };

/**
 * Missing until the rows have arrived, or have failed once: further tries take seconds. Data that are there before may be
 * those of a list of cars, without specs.
 */
function rowsOf<Row>({ data, isFetched, isLoadingError, failureCount, refetch }: UseQueryResult<Row[]>) {
  if (isFetched) return { data, isLoadingError, refetch };
  return failureCount > 0 ? { isLoadingError: true, refetch } : undefined;
}

/**
 * A grade's most important specs, then its options. Rows are missing until they and all those before them have arrived:
 * no section of the page is pushed down by one that comes later.
 */
export function useGradeRows(gradeId: Id) {
  const spec = rowsOf(useQuery({ ...carDetailQuery.getGradeDetail(gradeId), select: selectKeySpecToList }));
  const defaultOptions = rowsOf(
    useQuery({ ...carQuery.getGradeDefaultOptionList({ gradeId }), select: selectDefaultOptionToList }),
  );
  const selectOptions = rowsOf(
    useQuery({ ...carQuery.getGradeSelectOptionList({ gradeId }), select: selectSelectOptionToList }),
  );
  return {
    spec,
    defaultOptions: spec && defaultOptions,
    selectOptions: spec && defaultOptions && selectOptions,
  };
}
