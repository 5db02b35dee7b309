import { View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { useKVStyles } from '@/design-system/scaling';
import { VehicleInspectStarPanel } from '@/design-system/VehicleInspectStarPanel';

type Props = {
  /** Whom or what the review is about. */
  subject?: string;
  /** From 1 to 5; 0 before the user has chosen. */
  score: number;
  onStarPress: (score: number) => unknown;
};

/** The question how a consultation was, with the stars to answer it. */
export function ReviewScore({ subject, score, onStarPress }: Props) {
  const { adjustScale } = useKVStyles();
  return (
    <>
      <View style={{ alignItems: 'center', gap: adjustScale(8), marginBottom: adjustScale(24) }}>
        <KVText b1 weight="700" accessibilityRole="header">
          상담은 만족스러우셨나요?
        </KVText>
        {!!subject && <KVText b4>{subject}</KVText>}
      </View>
      <VehicleInspectStarPanel score={score} starColor="#FFCC00" onStarPress={onStarPress} />
    </>
  );
}
