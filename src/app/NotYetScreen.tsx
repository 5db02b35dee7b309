import { HeaderShownContext } from '@react-navigation/elements';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useContext } from 'react';
import { ComingSoon } from '@/design-system/ComingSoon';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { SubScreenView } from '@/design-system/SubScreenView';
import { screenTable } from './screenTable';

/** Stands in for a screen whose feature is still to come. */
export function NotYetScreen() {
  const navigation = useNavigation();
  const { name } = useRoute();
  const hasHeader = useContext(HeaderShownContext);
  return (
    <SubScreenView>
      {!hasHeader && <KVNavigationHeader navigation={navigation} options={{}} />}
      <ComingSoon title={screenTable[name as keyof typeof screenTable]?.options?.title} />
    </SubScreenView>
  );
}
