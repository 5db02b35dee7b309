import type { ReactNode } from 'react';
import { View } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  label: string;
  isOptional?: boolean;
  /** A missing value is shown in red. */
  isRequired?: boolean;
  isCanceled?: boolean;
  /** The value. */
  buttonText?: string;
  buttonPlaceholder?: string;
  onButtonPress?: () => unknown;
  /** Replaces the value. The row is then not a button. */
  rightComponent?: ReactNode;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    row: { minHeight: adjustScale(56), paddingHorizontal: basePadding },
    value: {
      flexShrink: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-end',
      flexGrow: 1,
      gap: adjustScale(4),
      paddingVertical: adjustScale(16),
    },
    text: { flexShrink: 1 },
    canceled: { textDecorationLine: 'line-through' },
  }) as const;

/** A row of the entry form: a field's name and value. A tap opens the field's step. */
export function SectionItem({
  label,
  isOptional,
  isRequired,
  isCanceled,
  buttonText,
  buttonPlaceholder,
  onButtonPress,
  rightComponent,
}: Props) {
  const { styles, gray300, gray400, gray900, error } = useResponsiveStyle(createStyles);
  const value = buttonText || buttonPlaceholder;
  const valueColor = isCanceled ? gray400 : gray900;
  const placeholderColor = isRequired ? error : gray300;
  const name = (
    <KVText b4>
      {label}
      {isOptional && (
        <KVText b4 color={gray400}>
          {' (선택)'}
        </KVText>
      )}
    </KVText>
  );
  if (rightComponent) {
    return (
      <RowView gap={16} style={styles.row}>
        {name}
        {rightComponent}
      </RowView>
    );
  }
  return (
    <KVPressable accessibilityLabel={`${label} ${value}`} onPress={onButtonPress}>
      <RowView gap={16} style={styles.row}>
        {name}
        <View style={styles.value}>
          <KVText
            b4
            weight={buttonText ? '600' : '400'}
            color={buttonText ? valueColor : placeholderColor}
            textAlign="right"
            containerStyle={styles.text}
            style={isCanceled && styles.canceled}
          >
            {value}
          </KVText>
          <KVIcon icon="icon-caret-right-20" size={20} />
        </View>
      </RowView>
    </KVPressable>
  );
}
