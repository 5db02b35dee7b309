import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useLayoutEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { Routes } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { PageHeading } from '@/design-system/PageHeading';
import { SubScreenView } from '@/design-system/SubScreenView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CustomInsuranceBaseHeader } from './CustomInsuranceBaseHeader';
import type { Question } from './choices';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    content: { padding: basePadding, gap: adjustScale(8) },
    cards: { flexDirection: 'row', flexWrap: 'wrap', gap: adjustScale(8), marginTop: adjustScale(24) },
    card: {
      width: adjustScale(106),
      height: adjustScale(56),
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: adjustScale(8),
      borderWidth: 1.5,
    },
  }) as const;

type Props = Question & {
  navigation: NativeStackNavigationProp<Routes>;
  /** Called with the text of the selected card. */
  onNext: (answer: string) => unknown;
};

/** The screen of one question: its answers are cards, of which the user selects one. */
export function ChoiceStep({ navigation, step, question, hint, choices, onNext }: Props) {
  const [selectedChoice, setSelectedChoice] = useState<(typeof choices)[number]>();
  const {
    styles,
    gray50,
    gray500,
    white,
    'primary-green500': primaryGreen500,
    gray700,
  } = useResponsiveStyle(createStyles);
  useLayoutEffect(
    () =>
      navigation.setOptions({
        header: (props) => (
          <CustomInsuranceBaseHeader {...props} step={step} hasGoBack onBack={() => navigation.goBack()} />
        ),
      }),
    [navigation, step],
  );
  return (
    <SubScreenView style={{ backgroundColor: gray50 }}>
      <ScrollView contentContainerStyle={styles.content}>
        <PageHeading>{question}</PageHeading>
        {!!hint && (
          <KVText b4 color={gray500}>
            {hint}
          </KVText>
        )}
        <View style={styles.cards}>
          {choices.map((choice) => {
            const isSelected = choice.id === selectedChoice?.id;
            return (
              <KVPressable
                key={choice.id}
                accessibilityRole="radio"
                aria-checked={isSelected}
                onPress={() => setSelectedChoice(choice)}
                style={[styles.card, { backgroundColor: white, borderColor: isSelected ? primaryGreen500 : white }]}
              >
                <KVText b5 color={gray700} textAlign="center">
                  {choice.text}
                </KVText>
              </KVPressable>
            );
          })}
        </View>
      </ScrollView>
      <KVButton text="다음" disabled={!selectedChoice} onPress={() => selectedChoice && onNext(selectedChoice.text)} />
    </SubScreenView>
  );
}
