import type { RouteName, ScreenProps } from '@/core/navigation';
import { type BackKey, NewCarResult } from './NewCarResult';

type Props = {
  navigation: Pick<ScreenProps<RouteName>['navigation'], 'setOptions' | 'goBack'>;
  hasDescription?: boolean;
  backKey?: BackKey;
};

/** The result of a failed request. The form stays open below it, for another try. */
export const NewCarFailure = ({ navigation, hasDescription = true, backKey }: Props) => (
  <NewCarResult
    navigation={navigation}
    isComplete={false}
    backKey={backKey}
    title="네트워크 오류가 발생했습니다"
    description={hasDescription ? '인터넷 연결을 확인하고 다시 시도해주세요' : undefined}
    buttonText="다시 시도하기"
    onPress={navigation.goBack}
  />
);
