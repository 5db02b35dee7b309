import { KVChipWithIconButton, type KVChipWithIconButtonProps } from './KVChipWithIconButton';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

type DownArrowChipProps = Omit<KVChipWithIconButtonProps, 'leftIcon' | 'rightIcon' | 'iconSize' | 'chipContainerStyle'>;

const createStyles = ({ adjustScale, fullBorderRadius, gray100 }: StyleValues) =>
  ({
    chip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(4),
      borderWidth: 1,
      borderRadius: fullBorderRadius,
      paddingVertical: adjustScale(6),
      paddingLeft: adjustScale(14),
      paddingRight: adjustScale(10),
      borderColor: gray100,
    },
  }) as const;

/** A pill that shows the current choice and opens the others. */
export function DownArrowChip(props: DownArrowChipProps) {
  const { styles, gray700 } = useResponsiveStyle(createStyles);
  return (
    <KVChipWithIconButton
      b5
      color={gray700}
      {...props}
      rightIcon="icon-caret-down-16"
      iconSize={16}
      chipContainerStyle={styles.chip}
    />
  );
}
