import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { lifecycle } from '@/platform/lifecycle';

type Refetchable = { refetch: (options?: { cancelRefetch?: boolean }) => Promise<unknown> };

/** Loads a query again whenever its screen gets the focus, unless the query is loading already. */
export const useRefetchOnFocus = ({ refetch }: Refetchable, isEnabled = true) =>
  useFocusEffect(
    useCallback(() => {
      if (isEnabled) void refetch({ cancelRefetch: false });
    }, [refetch, isEnabled]),
  );

/** Loads a query again whenever the user returns to the app: for data that change within hours or minutes. */
export const useRefetchOnForeground = ({ refetch }: Refetchable, isEnabled = true) =>
  useEffect(() => {
    if (!isEnabled) return undefined;
    return lifecycle.on((state) => void (state === 'active' && refetch({ cancelRefetch: false })));
  }, [refetch, isEnabled]);

/** Loads a query again in both cases: for data that change while the user is elsewhere, such as requests that dealers
 * answer. */
export function useRefetchWhenSeen(query: Refetchable, isEnabled = true) {
  useRefetchOnFocus(query, isEnabled);
  useRefetchOnForeground(query, isEnabled);
}
