import type { NewCarMatchingRequest } from '@/api/rest/newCar.types';
import { useKVTheme } from '@/design-system/theme';
import { applicationRows } from '../applicationRows';

/** Returns a function that turns the user's request into table rows, which are shown with a quote. */
export function useMatchingSuggestionDetail() {
  const { gray500 } = useKVTheme();
  return (request: NewCarMatchingRequest) => applicationRows(request, gray500);
}
