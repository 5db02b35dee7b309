import { KVChipWithIconButton, type KVChipWithIconButtonProps } from './KVChipWithIconButton';
import { KVStyles } from './scaling';
import { useKVTheme } from './theme';
import { useResponsiveStyle } from './useResponsiveStyle';

type DownArrowChipProps = Omit<KVChipWithIconButtonProps, 'leftIcon' | 'rightIcon' | 'iconSize' | 'chipContainerStyle'>;

const createStyles = () => {
  const { adjustScale, fullBorderRadius } = KVStyles();
  return {
    chip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(4),
      borderWidth: 1,
      borderRadius: fullBorderRadius,
      paddingVertical: adjustScale(6),
      paddingLeft: adjustScale(14),
      paddingRight: adjustScale(10),
    },
  } as const;
};

/** A pill that shows the current choice and opens the others. */
export function DownArrowChip(props: DownArrowChipProps) {
  const { styles } = useResponsiveStyle(createStyles);
  const { gray100, gray700 } = useKVTheme();
  return (
    <KVChipWithIconButton
      b5
      color={gray700}
      {...props}
      rightIcon="icon-caret-down-16"
      iconSize={16}
      chipContainerStyle={[styles.chip, { borderColor: gray100 }]}
    />
  );
}
