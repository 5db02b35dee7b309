import { View } from 'react-native';
import type { ChargerStatus } from '@/api/rest/nearby.types';
import { useThisMinute } from '@/core/clock';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { FREE, getDiffTime } from './chargers';

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    card: {
      height: adjustScale(64),
      minWidth: adjustScale(107),
      justifyContent: 'center',
      paddingHorizontal: adjustScale(12),
      borderWidth: 1,
      borderRadius: adjustScale(8),
    },
  }) as const;

export function ChargerCard({ charger }: { charger: ChargerStatus }) {
  const { styles, green50, green500, green600, gray50, gray400, gray500 } = useResponsiveStyle(createStyles);
  const isFree = charger.stat === FREE;
  const color = isFree ? green600 : gray500;
  const colors = { backgroundColor: isFree ? green50 : gray50, borderColor: isFree ? green500 : gray400 };
  const time = getDiffTime(charger, useThisMinute());
  return (
    <View style={[styles.card, colors]}>
      <KVText b5 weight="700" color={color}>
        {charger.stat}
      </KVText>
      {time && (
        <KVText dt1 color={color}>
          {time}
        </KVText>
      )}
    </View>
  );
}
