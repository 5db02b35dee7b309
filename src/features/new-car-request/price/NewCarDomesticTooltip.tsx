import type { StyleProp, ViewStyle } from 'react-native';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVText } from '@/design-system/KVText';
import { KVTooltip } from '@/design-system/KVTooltip';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  text: string;
  hasClose?: boolean;
  onClosePress?: () => unknown;
  containerStyle?: StyleProp<ViewStyle>;
  /** Points from the bubble's left edge to its pointer. */
  arrowLeft?: number;
};

/** A dark bubble whose pointer is at its lower edge. */
export function NewCarDomesticTooltip({ text, hasClose, onClosePress, containerStyle, arrowLeft }: Props) {
  const { white, adjustScale } = useResponsiveStyle();
  return (
    <KVTooltip
      reverseArrow
      arrowSize={9}
      arrowLeft={arrowLeft}
      containerStyle={[{ paddingHorizontal: adjustScale(12), paddingVertical: adjustScale(11) }, containerStyle]}
    >
      <RowView gap={8} alignItems="flex-start">
        <KVText dt1 color={white}>
          {text}
        </KVText>
        {hasClose && <KVIconButton icon="icon-close-white-24" size={16} label="닫기" onPress={onClosePress} />}
      </RowView>
    </KVTooltip>
  );
}
