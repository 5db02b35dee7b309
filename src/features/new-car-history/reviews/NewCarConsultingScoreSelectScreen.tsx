import { useLayoutEffect, useState } from 'react';
import { maskingName } from '@/core/format';
import { push, type ScreenProps } from '@/core/navigation';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { withSignIn } from '@/gates/withSignIn';
import { ReviewHeader } from './ReviewHeader';
import { ReviewScore } from './ReviewScore';
import { useRequestToReview } from './useRequestToReview';

/** Asks for the stars of a review. A star opens the form for the rest of it. */
export default function NewCarConsultingScoreSelectScreen({
  navigation,
  route,
}: ScreenProps<'NewCarConsultingScoreSelectScreen'>) {
  const { consultingId, dealerName } = route.params;
  const [score, setScore] = useState(0);
  const { basePadding } = useKVStyles();
  useRequestToReview(navigation, consultingId);
  useLayoutEffect(() => {
    navigation.setOptions({ header: (props) => <ReviewHeader {...props} onExit={navigation.goBack} /> });
  }, [navigation]);
  const openForm = (chosenScore: number) => {
    setScore(chosenScore);
    return withSignIn(() =>
      push('NewCarConsultingReviewWriteScreen', { consultingRequestId: consultingId, score: chosenScore }),
    );
  };
  return (
    <SubScreenView style={{ padding: basePadding }}>
      <ReviewScore subject={dealerName && `${maskingName(dealerName)} 딜러`} score={score} onStarPress={openForm} />
    </SubScreenView>
  );
}
