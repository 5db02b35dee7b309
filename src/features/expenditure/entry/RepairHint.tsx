import { KVHighlightText } from '@/design-system/KVHighlightText';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVTooltip } from '@/design-system/KVTooltip';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

export function RepairHint({ onClose }: { onClose: () => void }) {
  const { white, 'accent-green400': green, basePadding, adjustScale } = useResponsiveStyle();
  return (
    <KVTooltip
      arrowLeft={32}
      containerStyle={{
        position: 'relative',
        marginTop: 0,
        marginHorizontal: basePadding,
        marginBottom: adjustScale(16),
        borderRadius: adjustScale(8),
      }}
    >
      <RowView gap={12} alignItems="flex-start">
        <KVHighlightText
          b5
          color={white}
          text={'정비 항목은 자동 입력되지 않았습니다.\n정비한 항목을 선택해 주세요'}
          highlightText="정비한 항목을 선택"
          highlightColor={green}
          containerStyle={{ flex: 1 }}
        />
        <KVIconButton icon="icon-close-white-24" size={20} label="닫기" onPress={onClose} />
      </RowView>
    </KVTooltip>
  );
}
