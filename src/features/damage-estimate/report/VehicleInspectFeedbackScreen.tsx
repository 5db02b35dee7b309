import { useEffect, useLayoutEffect, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useWrite } from '@/api/useWrite';
import { runWrite } from '@/api/write';
import type { ScreenProps } from '@/core/navigation';
import { FormView } from '@/design-system/FormView';
import { KVButton } from '@/design-system/KVButton';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';
import { KVText } from '@/design-system/KVText';
import { KVTextInput } from '@/design-system/KVTextInput';
import { useFormLock } from '@/design-system/useFormLock';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { VehicleInspectStarPanel } from '@/design-system/VehicleInspectStarPanel';
import { createEmptyFeedback, submitFeedback } from '../inspectionWrites';
import { VehicleInspectFeedbackButtonScrollList, VehicleInspectFeedbackButtonStaticList } from './FeedbackChips';

const MAX_REVIEW_LENGTH = 300;
/** The smallest width of a window, in points, at which the chips fit into two rows. */
const TWO_ROWS_MIN_WIDTH = 375;

/** Asks the user to rate the service. */
export default function VehicleInspectFeedbackScreen({ navigation, route }: ScreenProps<'VehicleInspectFeedback'>) {
  const { estimationId } = route.params;
  const { write, isWriting } = useWrite(submitFeedback);
  const { lock, lockWhile } = useFormLock();
  const [stars, setStars] = useState(0);
  const [selectedKeys, setSelectedKeys] = useState<readonly string[]>([]);
  const [review, setReview] = useState('');
  const { width } = useWindowDimensions();
  const { gray300, adjustScale } = useResponsiveStyle();

  // The service expects an empty rating when this form opens, and the filled one when the user sends the form.
  useEffect(() => {
    runWrite(createEmptyFeedback, estimationId).catch(() => {});
  }, [estimationId]);
  useLayoutEffect(() => {
    const closeButton = <KVNavigationToTopButton onPress={() => navigation.goBack()} />;
    navigation.setOptions({ header: (props) => <KVNavigationHeader {...props} rightComponent={closeButton} /> });
  }, [navigation]);

  const toggleChip = (key: string) =>
    setSelectedKeys(
      selectedKeys.includes(key) ? selectedKeys.filter((selectedKey) => selectedKey !== key) : [...selectedKeys, key],
    );
  const isRated = stars > 0 && selectedKeys.length > 0;
  const isReviewMissing = isRated && !review;
  const Chips =
    width < TWO_ROWS_MIN_WIDTH ? VehicleInspectFeedbackButtonScrollList : VehicleInspectFeedbackButtonStaticList;
  return (
    <FormView
      footer={
        <KVButton
          text="평가 보내기"
          isIrreversible
          disabled={!isRated || !review}
          isLoading={isWriting}
          onPress={() =>
            lockWhile(() =>
              write(
                {
                  inspectionId: estimationId,
                  feedbackReview: review,
                  feedbackSelectedComment: selectedKeys.join(','),
                  feedbackStars: stars,
                },
                { onSuccess: () => navigation.goBack() },
              ),
            )
          }
        />
      }
    >
      <View style={lock}>
        <KVText
          dp1
          weight="700"
          textAlign="center"
          accessibilityRole="header"
          containerStyle={{ marginVertical: adjustScale(24) }}
        >
          {'AI 수리견적 서비스\n만족스러우셨나요?'}
        </KVText>
        <VehicleInspectStarPanel score={stars} onStarPress={setStars} />
        <Chips selectedFeedback={selectedKeys} onTextSelect={toggleChip} />
        <KVTextInput
          accessibilityLabel="의견"
          placeholder="서비스에 대한 의견이 있다면 자유롭게 남겨주세요!"
          multiline
          numberOfLines={4}
          maxLength={MAX_REVIEW_LENGTH}
          value={review}
          feedback={isReviewMissing ? { type: 'info', text: '의견도 입력해 주세요' } : undefined}
          onChangeText={setReview}
          containerStyle={{ marginTop: adjustScale(24) }}
          textContainerStyle={{ height: adjustScale(132), alignItems: 'stretch' }}
        />
        <KVText dt1 color={gray300} textAlign="right" containerStyle={{ marginTop: adjustScale(4) }}>
          {`${review.length} / ${MAX_REVIEW_LENGTH}`}
        </KVText>
      </View>
    </FormView>
  );
}
