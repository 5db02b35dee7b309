import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = { message: string; buttonText?: string; onPress: () => unknown };

/** A strip that announces a benefit. Only its button can be pressed. */
export function BenefitBanner({ message, buttonText = '혜택보기', onPress }: Props) {
  const { info, 'info-bg': background, white, adjustScale, basePadding, fullBorderRadius } = useResponsiveStyle();
  return (
    <RowView
      gap={12}
      style={{ backgroundColor: background, paddingHorizontal: basePadding, paddingVertical: adjustScale(12) }}
    >
      <KVText dt1 weight="600" color={info} containerStyle={{ flex: 1 }}>
        {message}
      </KVText>
      <KVPressable
        onPress={onPress}
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          gap: adjustScale(2),
          paddingVertical: adjustScale(4),
          paddingLeft: adjustScale(10),
          paddingRight: adjustScale(6),
          borderRadius: fullBorderRadius,
          backgroundColor: info,
        }}
      >
        <KVText dt1 weight="600" color={white}>
          {buttonText}
        </KVText>
        <KVIcon icon="icon-chevron-right-24" size={12} color={white} />
      </KVPressable>
    </RowView>
  );
}
