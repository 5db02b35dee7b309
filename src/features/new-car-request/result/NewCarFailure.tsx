import type { RouteName, ScreenProps } from '@/core/navigation';
import { type BackKey, NewCarResult } from './NewCarResult';

type Props = {
  navigation: Pick<ScreenProps<RouteName>['navigation'], 'setOptions' | 'goBack'>;
  isRefused?: boolean;
  hasDescription?: boolean;
  backKey?: BackKey;
};

/**
 * The result of a failed request. The form stays open below it, for another try. Why a request was refused is not known:
 * something in it may no longer be on sale, or the same one may be open already.
 */
export function NewCarFailure({ navigation, isRefused, hasDescription = true, backKey }: Props) {
  const networkAdvice = hasDescription ? '인터넷 연결을 확인하고 다시 시도해주세요' : undefined;
  return (
    <NewCarResult
      navigation={navigation}
      isComplete={false}
      backKey={backKey}
      title={isRefused ? '신청이 접수되지 않았습니다' : '네트워크 오류가 발생했습니다'}
      description={isRefused ? '신청 정보와 내역을 확인해주세요' : networkAdvice}
      buttonText="다시 시도하기"
      onPress={navigation.goBack}
    />
  );
}
