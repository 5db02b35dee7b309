import type { ReactNode } from 'react';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useKVTheme } from '@/design-system/theme';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { FavoritePlaceType } from '../drivingAgentApi.types';

const KINDS: Record<FavoritePlaceType, { label: string; icon?: IconKey; disabledIcon?: IconKey }> = {
  HOME: { label: '집', icon: 'icon-bookmark-home-16', disabledIcon: 'icon-bookmark-home-disabled-16' },
  OFFICE: { label: '회사', icon: 'icon-bookmark-company-16', disabledIcon: 'icon-bookmark-company-disabled-16' },
  ETC: { label: '즐겨찾기' },
};

const createStyles = ({ adjustScale, fullBorderRadius, gray50 }: StyleValues) =>
  ({
    chip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(4),
      maxWidth: adjustScale(180),
      paddingHorizontal: adjustScale(14),
      paddingVertical: adjustScale(8),
      borderRadius: fullBorderRadius,
      backgroundColor: gray50,
    },
    text: { flexShrink: 1 },
  }) as const;

function Chip({ text, color, onPress, leftIcon, rightIcon }: ChipProps) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <KVPressable onPress={onPress} style={styles.chip}>
      {leftIcon}
      <KVText b5 weight="600" color={color} numberOfLines={1} containerStyle={styles.text}>
        {text}
      </KVText>
      {rightIcon}
    </KVPressable>
  );
}
type ChipProps = { text: string; color?: string; onPress: () => unknown; leftIcon?: ReactNode; rightIcon?: ReactNode };

type Props = { type: FavoritePlaceType; text?: string; isDisabled?: boolean; onPress: () => unknown };

/** A saved place. `isDisabled`: home or office is not saved yet. The chip then looks pale, but can still be tapped. */
export function DrivingAgentBookmarkChipButton({ type, text, isDisabled = false, onPress }: Props) {
  const { gray400 } = useKVTheme();
  const { label, icon, disabledIcon } = KINDS[type];
  const visibleIcon = isDisabled ? disabledIcon : icon;
  return (
    <Chip
      text={text || label}
      color={isDisabled ? gray400 : undefined}
      onPress={onPress}
      leftIcon={visibleIcon && <KVIcon icon={visibleIcon} size={16} />}
    />
  );
}

/** Opens the list of all favourite places. */
export const BookmarkListChipButton = ({ onPress }: { onPress: () => unknown }) => (
  <Chip text="즐겨찾기" onPress={onPress} rightIcon={<KVIcon icon="icon-caret-right-16" size={16} />} />
);
