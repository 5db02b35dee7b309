import { callToCompany } from '@/core/call';
import { KVText, type TextSize } from '@/design-system/KVText';
import { useKVTheme } from '@/design-system/theme';
import { INQUIRY_TEL } from '@/features/payment/shared';

/** "고객센터로 문의해주세요": a tap on the first word calls the chauffeur's customer centre. */
export function CenterLink({ rest, size }: { rest: string; size: TextSize }) {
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
      {rest}
    </KVText>
  );
}
