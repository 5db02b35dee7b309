import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { lifecycle } from '@/platform/lifecycle';

type Reading = { refetch: (how?: { cancelRefetch?: boolean }) => Promise<unknown> };

/** Loads a query again whenever its screen comes into sight, unless it is loading already. */
export const useRefetchOnFocus = ({ refetch }: Reading, isWanted = true) =>
  useFocusEffect(
    useCallback(() => {
      if (isWanted) void refetch({ cancelRefetch: false });
    }, [refetch, isWanted]),
  );

/** Loads a query again whenever the user comes back to the app: for data that change within hours or minutes. */
export const useRefetchOnForeground = ({ refetch }: Reading, isWanted = true) =>
  useEffect(() => {
    if (!isWanted) return undefined;
    return lifecycle.on((state) => void (state === 'active' && refetch({ cancelRefetch: false })));
  }, [refetch, isWanted]);
