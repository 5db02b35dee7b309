import { View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { RequestType } from '../routes';

const LAST_STEP_MESSAGES: Record<RequestType, string> = {
  consulting: '전문 딜러의 1 : 1 맞춤 무료 상담을 받아 보세요',
  matching: '여러 딜러의 견적과 혜택을 빠르게 받아보고 비교하세요',
};

export function LastStepNotification({ requestType }: { requestType: RequestType }) {
  const { gray50, gray500, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <View
      style={{
        gap: adjustScale(2),
        paddingHorizontal: basePadding,
        paddingVertical: adjustScale(16),
        backgroundColor: gray50,
      }}
    >
      <KVText b4 weight="700">
        마지막 단계예요!
      </KVText>
      <KVText b5 color={gray500}>
        {LAST_STEP_MESSAGES[requestType]}
      </KVText>
    </View>
  );
}
