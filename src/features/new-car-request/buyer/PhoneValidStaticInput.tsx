import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  phoneNumber: string;
  /** Shows the link "재요청". */
  hasReRequest?: boolean;
  /** Called by that link: sends the SMS again. */
  onPress: () => unknown;
};

/** The phone number that got the SMS; it cannot be changed. */
export function PhoneValidStaticInput({ phoneNumber, hasReRequest = false, onPress }: Props) {
  const { gray50, gray500, adjustScale } = useResponsiveStyle();
  return (
    <RowView
      style={{
        height: adjustScale(52),
        paddingHorizontal: adjustScale(16),
        borderRadius: adjustScale(8),
        backgroundColor: gray50,
      }}
    >
      <KVText b4 weight="500">
        {phoneNumber}
      </KVText>
      {hasReRequest && (
        <KVPressable onPress={onPress}>
          <KVText b5 color={gray500} style={{ textDecorationLine: 'underline' }}>
            재요청
          </KVText>
        </KVPressable>
      )}
    </RowView>
  );
}
