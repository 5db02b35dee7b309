import { useLayoutEffect } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { CloseHeader } from '@/design-system/CloseHeader';
import type { KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { NoticeAccordionList } from '@/design-system/NoticeAccordion';
import { useKVTheme } from '@/design-system/theme';
import { IMMEDIATELY_CAR_FAQ_LIST } from './immediatelyCarFaqList';

const NewCarImmediatelyCarFAQHeader = (props: KVNavigationHeaderProps) => (
  <View style={{ borderBottomWidth: 1, borderBottomColor: useKVTheme().gray100 }}>
    <CloseHeader {...props} />
  </View>
);

export default function NewCarImmediatelyCarFAQScreen({ navigation }: ScreenProps<'NewCarImmediatelyCarFAQ'>) {
  useLayoutEffect(() => {
    navigation.setOptions({ header: (props) => <NewCarImmediatelyCarFAQHeader {...props} /> });
  }, [navigation]);
  return <NoticeAccordionList itemList={IMMEDIATELY_CAR_FAQ_LIST} hasServiceLabel={false} />;
}
