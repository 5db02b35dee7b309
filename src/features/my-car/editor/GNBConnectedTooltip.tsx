import { KVIconButton } from '@/design-system/KVIconButton';
import { KVText } from '@/design-system/KVText';
import { KVTooltip } from '@/design-system/KVTooltip';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** Explains the use of linking the car. It lies over the content below its row. */
export function GNBConnectedTooltip({ onClosePress }: { onClosePress: () => void }) {
  const { white, green300, adjustScale } = useResponsiveStyle();
  return (
    <KVTooltip
      containerStyle={{
        top: adjustScale(50),
        left: adjustScale(12),
        flexDirection: 'row',
        alignItems: 'flex-start',
        gap: adjustScale(8),
        marginTop: 0,
      }}
    >
      <KVText dt1 color={white}>
        {'시동 종료 시점의 '}
        <KVText dt1 weight="600" color={green300}>
          주행거리 정보
        </KVText>
        {'를\n가져와 차량 관리를 손쉽게 해보세요!'}
      </KVText>
      <KVIconButton icon="icon-close-white-24" size={16} label="닫기" onPress={onClosePress} />
    </KVTooltip>
  );
}
