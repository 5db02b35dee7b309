import { useLayoutEffect } from 'react';
import { ScrollView } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { HtmlText } from '@/design-system/html/HtmlText';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { NewCarTermsOfUseHeader } from './NewCarTermsOfUseHeader';

/** The text of a consent. */
export default function NewCarTermsOfUseScreen({ navigation, route }: ScreenProps<'NewCarTermsOfUse'>) {
  const { basePadding } = useKVStyles();
  const { title, source } = route.params;
  useLayoutEffect(
    () => navigation.setOptions({ header: (props) => <NewCarTermsOfUseHeader {...props} title={title} /> }),
    [navigation, title],
  );
  return (
    <SubScreenView>
      <ScrollView contentContainerStyle={{ paddingHorizontal: basePadding }}>
        <HtmlText source={source} />
      </ScrollView>
    </SubScreenView>
  );
}
