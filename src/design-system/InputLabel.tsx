import type { StyleProp, ViewStyle } from 'react-native';
import { createFieldStyles } from './fieldStyles';
import { KVText } from './KVText';
import { RowView } from './RowView';
import { useResponsiveStyle } from './useResponsiveStyle';

type Props = { label: string; isRequired?: boolean; isOptional?: boolean; style?: StyleProp<ViewStyle> };

/** The label above one or more fields. */
export function InputLabel({ label, isRequired = false, isOptional = false, style }: Props) {
  const { styles, adjustScale, gray300, green500 } = useResponsiveStyle(createFieldStyles);
  return (
    <RowView justifyContent="flex-start" gap={2} style={[styles.label, style]}>
      <KVText b5 weight="600" containerStyle={{ flexShrink: 1 }}>
        {label}
      </KVText>
      {isOptional && (
        <KVText b5 color={gray300}>
          (선택)
        </KVText>
      )}
      {isRequired && !isOptional && (
        <KVText weight="700" color={green500} accessibilityLabel="필수" style={{ lineHeight: adjustScale(18) }}>
          *
        </KVText>
      )}
    </RowView>
  );
}
