import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  text: string;
  buttonColor?: string;
  fontColor?: string;
  underlayColor?: string;
  borderColor?: string;
  onPress: () => unknown;
};

/** A button on the card of a request. Several share the width of a row. */
export function NewCarConsultingHistoryCardButton(props: Props) {
  const { gray50, gray100, gray700, adjustScale } = useResponsiveStyle();
  const { buttonColor = gray50, fontColor = gray700, underlayColor = gray100, borderColor = 'transparent' } = props;
  return (
    <KVPressable
      pressedOpacity={1}
      onPress={props.onPress}
      style={({ pressed }) => ({
        flex: 1,
        alignItems: 'center',
        paddingVertical: adjustScale(12),
        borderWidth: 1,
        borderColor,
        borderRadius: adjustScale(8),
        backgroundColor: pressed ? underlayColor : buttonColor,
      })}
    >
      <KVText b5 weight="600" color={fontColor}>
        {props.text}
      </KVText>
    </KVPressable>
  );
}
