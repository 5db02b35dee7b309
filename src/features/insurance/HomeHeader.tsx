import { StackActions } from '@react-navigation/native';
import { navigator } from '@/core/navigation';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';

/** At the end of a flow: the way back to the tabs. */
export const HomeHeader = (props: KVNavigationHeaderProps) => (
  <KVNavigationHeader
    {...props}
    rightComponent={
      <KVIconButton icon="icon-home-24" label="홈으로" onPress={() => navigator.dispatch(StackActions.popToTop())} />
    }
  />
);
