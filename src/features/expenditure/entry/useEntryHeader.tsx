import { useEffect, useLayoutEffect, useRef } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { usePresence } from '@/core/usePresence';
import { HeaderWord } from '@/design-system/HeaderWord';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';
import { useKVTheme } from '@/design-system/theme';
import { back } from '@/platform/back';
import { askToLeave } from '../steps/askToLeave';
import { askInTurn, deletion } from './questions';

type Entry = Pick<ScreenProps<'ExpenditureLogDetail'>, 'navigation'> & {
  isNew: boolean;
  /** What is deleted has been read. */
  isKnown: boolean;
  isMonthly?: boolean;
  isChanged: boolean;
  isWriting: boolean;
  depth: number;
  remove: () => unknown;
};

/**
 * The ways out of the form: a new entry may be dropped, a stored one deleted, and changes are not lost unasked. While
 * it is being sent there is none: whoever went one step back would send it a second time.
 */
export function useEntryHeader({ navigation, isNew, isKnown, isMonthly, isChanged, isWriting, depth, remove }: Entry) {
  const { isHere } = usePresence();
  const { error } = useKVTheme();
  const latest = useRef({ isMonthly, remove });
  latest.current = { isMonthly, remove };

  useLayoutEffect(() => {
    const leave = () => !isWriting && askToLeave(depth);
    const askToDelete = () => askInTurn([deletion(latest.current.isMonthly)], () => latest.current.remove());
    navigation.setOptions({
      gestureEnabled: !isChanged && !isWriting,
      header: (props) => (
        <KVNavigationHeader
          {...props}
          onGoBackPress={isChanged || isWriting ? leave : undefined}
          rightComponent={
            isNew ? (
              <KVNavigationToTopButton onPress={leave} />
            ) : (
              isKnown && <HeaderWord text="삭제" color={error} disabled={isWriting} onPress={askToDelete} />
            )
          }
        />
      ),
    });
  }, [navigation, isNew, isKnown, isChanged, isWriting, depth, error]);

  useEffect(() => {
    if (!isChanged && !isWriting) return undefined;
    return back.on(() => {
      if (!isHere()) return false;
      if (!isWriting) askToLeave(depth);
      return true;
    });
  }, [isChanged, isWriting, isHere, depth]);
}
