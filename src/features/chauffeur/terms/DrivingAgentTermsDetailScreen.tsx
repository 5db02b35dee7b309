import { ScrollView } from 'react-native';
import { goBack, type ScreenProps } from '@/core/navigation';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';
import { KVText } from '@/design-system/KVText';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';

/** The full text of one of the terms. "<br/>" or "<br>" separates its paragraphs. */
export default function DrivingAgentTermsDetailScreen({ navigation, route }: ScreenProps<'DrivingAgentTermsDetail'>) {
  const { basePadding } = useKVStyles();
  const { termsTitle, termsDesc } = route.params;
  return (
    <SubScreenView>
      <KVNavigationHeader
        navigation={navigation}
        options={{ title: termsTitle }}
        // A cross at the right closes the page, in place of the back arrow.
        hasGoBack={false}
        titlePadding={56}
        rightComponent={<KVNavigationToTopButton onPress={goBack} />}
      />
      <ScrollView contentContainerStyle={{ padding: basePadding }}>
        <KVText b5 weight="400">
          {termsDesc.replace(/<br\s*\/?>/gi, '\n\n')}
        </KVText>
      </ScrollView>
    </SubScreenView>
  );
}
