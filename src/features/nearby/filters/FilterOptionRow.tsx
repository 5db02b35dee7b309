import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    row: { flexDirection: 'row', alignItems: 'center', gap: adjustScale(12), paddingHorizontal: basePadding },
    title: { flex: 1, paddingVertical: adjustScale(18) },
  }) as const;

type Props = {
  title: string;
  isSelected: boolean;
  logoImg?: IconKey;
  /** The address of a logo, in place of `logoImg`. */
  logoUri?: string;
  onPress: () => unknown;
};

/** An option of a filter, which the user ticks in the filter's sheet. */
export function FilterOptionRow({ title, isSelected, logoImg, logoUri, onPress }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <KVPressable accessibilityRole="checkbox" aria-checked={isSelected} onPress={onPress} style={styles.row}>
      {(logoImg || logoUri) && <KVIcon icon={logoImg} uri={logoUri} contentFit="contain" />}
      <KVText containerStyle={styles.title}>{title}</KVText>
      <KVIcon icon={isSelected ? 'icon-check-box-checked-24' : 'icon-check-box-24'} />
    </KVPressable>
  );
}
