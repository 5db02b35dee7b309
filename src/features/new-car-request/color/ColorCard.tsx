import { KVIcon } from '@/design-system/KVIcon';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import type { ExternalColor } from '../routes';
import { isUndecided } from './colors';

const SIZE = 60;

type Props = { colorItem: ExternalColor; selectedColor?: ExternalColor; onPress: (color: ExternalColor) => unknown };

export function ColorCard({ colorItem, selectedColor, onPress }: Props) {
  const { gray200, gray300, green500 } = useKVTheme();
  const { adjustScale } = useKVStyles();
  const isSelected =
    selectedColor?.color_name === colorItem.color_name && selectedColor.color_id === colorItem.color_id;
  const press = {
    accessibilityRole: 'radio',
    accessibilityLabel: colorItem.color_name,
    'aria-checked': isSelected,
    onPress: () => onPress(colorItem),
  } as const;
  if (isUndecided(colorItem)) {
    return (
      <KVPressable {...press}>
        <KVIcon icon={isSelected ? 'icon-selected-none-color-chip-60' : 'icon-none-color-chip-60'} size={SIZE} />
      </KVPressable>
    );
  }
  const size = adjustScale(SIZE);
  const border = adjustScale(isSelected ? 2 : 1);
  const room = isSelected ? adjustScale(2) : 0;
  const inner = size - 2 * (border + room);
  return (
    <KVPressable
      {...press}
      style={{
        width: size,
        height: size,
        padding: room,
        borderWidth: border,
        borderRadius: adjustScale(8),
        borderColor: isSelected ? green500 : gray300,
      }}
    >
      <KVImage
        uri={colorItem.texture_img_path}
        width={inner}
        height={inner}
        style={{
          borderRadius: adjustScale(isSelected ? 5 : 7),
          borderWidth: isSelected ? 1 : 0,
          borderColor: gray200,
        }}
      />
    </KVPressable>
  );
}
