import { StackActions } from '@react-navigation/native';
import { navigator } from '@/core/navigation';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';

/** A header with a button that leads back to the tabs, for the end of a flow. */
export const HomeHeader = (props: KVNavigationHeaderProps) => (
  <KVNavigationHeader
    {...props}
    rightComponent={
      <KVIconButton icon="icon-home-24" label="홈으로" onPress={() => navigator.dispatch(StackActions.popToTop())} />
    }
  />
);
