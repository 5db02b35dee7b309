import { useRoute } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useRef } from 'react';
import { closeScreens, type ScreenProps } from '@/core/navigation';
import { useIsOnTop } from '@/core/useScreenStatus';
import { useUnsavedInput } from '@/core/useUnsavedInput';
import { HeaderTextButton } from '@/design-system/HeaderTextButton';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';
import { useBackKey } from '@/design-system/overlay/useBackKey';
import { useKVTheme } from '@/design-system/theme';
import { askToLeave } from '../steps/askToLeave';
import { askInTurn, deletionQuestion } from './questions';

type HeaderOptions = Pick<ScreenProps<'ExpenditureLogDetail'>, 'navigation'> & {
  isNew: boolean;
  isMonthly?: boolean;
  isChanged: boolean;
  isWriting: boolean;
  depth: number;
  /** Missing until the entry has loaded. */
  remove?: () => unknown;
};

/**
 * The form's header. Leaving asks first if there are changes, and the cross of a new entry always asks, because it drops
 * the choices of the steps too. While the entry is being sent, leaving closes the form with all its steps: from a step
 * the user could send the entry a second time.
 */
export function useEntryHeader({ navigation, isNew, isMonthly, isChanged, isWriting, depth, remove }: HeaderOptions) {
  useUnsavedInput(useRoute().key, isNew || isChanged);
  const { error } = useKVTheme();
  const latestProps = useRef({ isMonthly, remove });
  latestProps.current = { isMonthly, remove };
  const isLoaded = !!remove;
  const leaveForm = useCallback(() => (isWriting ? closeScreens(depth) : askToLeave(depth)), [isWriting, depth]);

  useLayoutEffect(() => {
    const askToDelete = () =>
      askInTurn([deletionQuestion(latestProps.current.isMonthly)], () => latestProps.current.remove?.());
    navigation.setOptions({
      gestureEnabled: !isChanged && !isWriting,
      header: (props) => (
        <KVNavigationHeader
          {...props}
          onGoBackPress={isChanged || isWriting ? leaveForm : undefined}
          rightComponent={
            isNew ? (
              <KVNavigationToTopButton onPress={leaveForm} />
            ) : (
              isLoaded && <HeaderTextButton text="삭제" color={error} disabled={isWriting} onPress={askToDelete} />
            )
          }
        />
      ),
    });
  }, [navigation, isNew, isLoaded, isChanged, isWriting, leaveForm, error]);

  useBackKey({ isActive: useIsOnTop() && (isChanged || isWriting), onBack: leaveForm });
}
