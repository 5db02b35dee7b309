import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVHighlightText } from '@/design-system/KVHighlightText';
import { KVIcon } from '@/design-system/KVIcon';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  icon: IconKey;
  name: string;
  address?: string;
  highlightText?: string;
  onPress: () => unknown;
  /** Makes the icon a button. */
  iconButton?: { label: string; onPress: () => unknown };
  /** A small text at the right of the place. */
  note?: string;
  /** Buttons at the right end of the row. */
  children?: ReactNode;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) => {
  const row = { flexDirection: 'row', alignItems: 'center', gap: adjustScale(12) } as const;
  return {
    row: { ...row, minHeight: adjustScale(76), paddingHorizontal: basePadding },
    body: { ...row, flex: 1, alignSelf: 'stretch' },
    texts: { flex: 1 },
  } as const;
};

/** A place in a list. */
export function DrivingAgentLocationInfoBox(props: Props) {
  const { icon, name, address, highlightText = '', onPress, iconButton, note, children } = props;
  const { styles, gray400, gray500 } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.row}>
      {iconButton && <KVIconButton icon={icon} {...iconButton} />}
      <KVPressable onPress={onPress} style={styles.body}>
        {!iconButton && <KVIcon icon={icon} />}
        <View style={styles.texts}>
          <KVHighlightText b4 weight="600" numberOfLines={1} text={name} highlightText={highlightText} />
          {!!address && (
            <KVText b5 color={gray500} numberOfLines={1}>
              {address}
            </KVText>
          )}
        </View>
        {!!note && (
          <KVText dt1 color={gray400}>
            {note}
          </KVText>
        )}
      </KVPressable>
      {children}
    </View>
  );
}
