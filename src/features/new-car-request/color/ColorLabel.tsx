import { addCommas } from '@/core/format';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVTheme } from '@/design-system/theme';

type Props = {
  label: '외장' | '내장';
  colorName?: string;
  /** In won. */
  colorPrice?: number | null;
  /** Shows the chosen colour and its price beside the label or, without one, asks the user to choose. */
  hasSelectedColorName?: boolean;
};

export function ColorLabel({ label, colorName, colorPrice, hasSelectedColorName = true }: Props) {
  const { gray300 } = useKVTheme();
  const textProps = colorName ? ({ weight: '700' } as const) : { color: gray300 };
  return (
    <RowView gap={12}>
      <KVText b4 weight="700" accessibilityRole="header">
        {label}
      </KVText>
      {hasSelectedColorName && (
        <>
          <KVText b5 {...textProps} numberOfLines={1} ellipsizeMode="tail" containerStyle={{ flex: 1 }}>
            {colorName || '색상을 선택해주세요'}
          </KVText>
          <KVText b5 {...textProps}>{`+${addCommas(colorPrice ?? 0)}원`}</KVText>
        </>
      )}
    </RowView>
  );
}
