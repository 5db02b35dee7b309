import { KVIcon } from '@/design-system/KVIcon';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { ExternalColor } from '../routes';
import { isUndecided } from './colors';

const SIZE = 60;

type Props = { colorItem: ExternalColor; selectedColor?: ExternalColor; onPress: (color: ExternalColor) => unknown };

export function ColorCard({ colorItem, selectedColor, onPress }: Props) {
  const { gray200, gray300, green500, adjustScale } = useResponsiveStyle();
  const isSelected = colorItem === selectedColor;
  const pressProps = {
    accessibilityRole: 'radio',
    accessibilityLabel: colorItem.color_name,
    'aria-checked': isSelected,
    onPress: () => onPress(colorItem),
  } as const;
  if (isUndecided(colorItem)) {
    return (
      <KVPressable {...pressProps}>
        <KVIcon icon={isSelected ? 'icon-selected-none-color-chip-60' : 'icon-none-color-chip-60'} size={SIZE} />
      </KVPressable>
    );
  }
  // The selected colour has a thicker border and a gap before its picture.
  const size = adjustScale(SIZE);
  const borderWidth = adjustScale(isSelected ? 2 : 1);
  const padding = isSelected ? adjustScale(2) : 0;
  const pictureSize = size - 2 * (borderWidth + padding);
  return (
    <KVPressable
      {...pressProps}
      style={{
        width: size,
        height: size,
        padding,
        borderWidth,
        borderRadius: adjustScale(8),
        borderColor: isSelected ? green500 : gray300,
      }}
    >
      <KVImage
        uri={colorItem.texture_img_path}
        width={pictureSize}
        height={pictureSize}
        style={{
          borderRadius: adjustScale(isSelected ? 5 : 7),
          borderWidth: isSelected ? 1 : 0,
          borderColor: gray200,
        }}
      />
    </KVPressable>
  );
}
