import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';
import { closeScreens, type ScreenProps } from '@/core/navigation';
import { useScreenStatus } from '@/core/useScreenStatus';
import { HeaderWord } from '@/design-system/HeaderWord';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';
import { useKVTheme } from '@/design-system/theme';
import { back } from '@/platform/back';
import { askToLeave } from '../steps/askToLeave';
import { askInTurn, deletionQuestion } from './questions';

type Entry = Pick<ScreenProps<'ExpenditureLogDetail'>, 'navigation'> & {
  isNew: boolean;
  isMonthly?: boolean;
  isChanged: boolean;
  isWriting: boolean;
  depth: number;
  /** Given once the entry has been read. */
  remove?: () => unknown;
};

/**
 * The form's header. Leaving asks first if there are changes. While the entry is being sent, leaving closes the form
 * with all its steps: from a step the user could send the entry a second time.
 */
export function useEntryHeader({ navigation, isNew, isMonthly, isChanged, isWriting, depth, remove }: Entry) {
  const { isStillOnTop } = useScreenStatus();
  const { error } = useKVTheme();
  const latest = useRef({ isMonthly, remove });
  latest.current = { isMonthly, remove };
  const isKnown = !!remove;
  const leave = useCallback(() => (isWriting ? closeScreens(depth) : askToLeave(depth)), [isWriting, depth]);

  useLayoutEffect(() => {
    const askToDelete = () => askInTurn([deletionQuestion(latest.current.isMonthly)], () => latest.current.remove?.());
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
  }, [navigation, isNew, isKnown, isChanged, isWriting, leave, error]);

  useEffect(() => {
    if (!isChanged && !isWriting) return undefined;
    return back.on(() => {
      if (!isStillOnTop()) return false;
      leave();
      return true;
    });
  }, [isChanged, isWriting, isStillOnTop, leave]);
}
