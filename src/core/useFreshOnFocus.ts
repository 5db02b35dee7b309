import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

type Reading = { refetch: (how?: { cancelRefetch?: boolean }) => Promise<unknown> };

/** Loads a query again whenever its screen comes into sight, unless it is loading already. */
export const useFreshOnFocus = ({ refetch }: Reading, isWanted = true) =>
  useFocusEffect(
    useCallback(() => {
      if (isWanted) void refetch({ cancelRefetch: false });
    }, [refetch, isWanted]),
  );
