import { StackActions } from '@react-navigation/native';
import type { ScreenProps } from '@/core/navigation';
import { NewCarFailure, NewCarResult } from '@/features/new-car-request/shared';

export default function NewCarConsultingReviewCompleteScreen({
  navigation,
  route,
}: ScreenProps<'NewCarConsultingReviewCompleteScreen'>) {
  const { isComplete, reviewType } = route.params;
  if (!isComplete) {
    return <NewCarFailure navigation={navigation} backKey="toScreenBelow" />;
  }
  const isSaleCar = reviewType === 'SALE_CAR';
  return (
    <NewCarResult
      navigation={navigation}
      isComplete
      backKey="toScreenBelow"
      hasClose={!isSaleCar}
      isButtonAtBottom={isSaleCar}
      title="후기 등록이 완료되었습니다"
      description={
        isSaleCar
          ? '고객님의 소중한 의견은 더 나은 서비스를 제공하는데 활용됩니다'
          : '등록하신 후기는 관리자 검토 후 게시됩니다'
      }
      buttonText={isSaleCar ? '닫기' : '내가 작성한 후기 확인하기'}
      onPress={() => {
        // The form is closed already, so `goBack` leads to the screen that opened it. The reviews replace that screen.
        navigation.goBack();
        if (!isSaleCar) navigation.dispatch(StackActions.replace('NewCarMyReview'));
      }}
    />
  );
}
