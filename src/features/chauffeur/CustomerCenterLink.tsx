import { callToCompany } from '@/core/call';
import { KVText, type TextSize } from '@/design-system/KVText';
import { useKVTheme } from '@/design-system/theme';
import { INQUIRY_TEL } from '@/features/payment/shared';

/** The word "고객센터", which calls the chauffeur's customer centre. `suffix`: the text after it, "로 문의해주세요". */
export function CustomerCenterLink({ suffix, size }: { suffix: string; size: TextSize }) {
  const { gray500, info } = useKVTheme();
  return (
    <KVText size={size} color={gray500} textAlign="center">
      <KVText
        size={size}
        accessibilityRole="link"
        color={info}
        onPress={() => callToCompany(INQUIRY_TEL.drivingAgent.tel).catch(() => {})}
        style={{ textDecorationLine: 'underline' }}
      >
        고객센터
      </KVText>
      {suffix}
    </KVText>
  );
}
