import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

type Reading = { refetch: (how?: { cancelRefetch?: boolean }) => Promise<unknown> };

/** Loads again whenever the screen comes into sight; what is on its way already is not asked for twice. */
export const useFreshOnFocus = ({ refetch }: Reading, isWanted = true) =>
  useFocusEffect(
    useCallback(() => {
      if (isWanted) void refetch({ cancelRefetch: false });
    }, [refetch, isWanted]),
  );
