import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { Row } from './terms';

type Props = { item: Row; isSelected: boolean; onPress: (item: Row) => unknown; isCheck?: boolean; isWide?: boolean };

/** A choice on a card. With `isCheck` it is a checkbox: a second press unchecks it. */
export function NewCarRadioButton({ item, isSelected, onPress, isCheck = false, isWide = false }: Props) {
  const { gray100, green500, adjustScale } = useResponsiveStyle();
  return (
    <KVPressable
      accessibilityRole={isCheck ? 'checkbox' : 'radio'}
      aria-checked={isSelected}
      onPress={() => onPress(item)}
      style={[
        {
          paddingHorizontal: adjustScale(16),
          paddingVertical: adjustScale(14),
          borderWidth: 1,
          borderRadius: adjustScale(8),
          borderColor: isSelected ? green500 : gray100,
        },
        isWide && { flex: 1 },
      ]}
    >
      <RowView justifyContent="flex-start" gap={8}>
        <KVIcon icon={isSelected ? 'icon-radio-button-active-24' : 'icon-radio-button-inactive-24'} size={16} />
        <KVText b5 containerStyle={{ flexShrink: 1 }}>
          {item.text}
        </KVText>
      </RowView>
    </KVPressable>
  );
}
