import { View } from 'react-native';
import { addCommas, joinTexts } from '@/core/format';
import { push } from '@/core/navigation';
import { KVDivider } from '@/design-system/KVDivider';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { StatusText } from './StatusText';
import type { EarlierRide } from './serviceHistory';

const createStyles = ({ adjustScale, basePadding, white }: StyleValues) => ({
  card: { paddingHorizontal: basePadding, paddingVertical: adjustScale(20), backgroundColor: white },
  detail: { marginLeft: adjustScale(40), marginTop: adjustScale(8), gap: adjustScale(8) },
  value: { flexShrink: 1, maxWidth: adjustScale(209) },
});

/** A ride of former years in the list. */
export function HistoryCard({ history }: { history: EarlierRide }) {
  const { styles, gray100, gray500, green500 } = useResponsiveStyle(createStyles);
  const { status_code, date, week, start_address, dest_address, distance, pay_id, pay_amt } = history;
  const rows = [
    ['출발지', start_address],
    ['도착지', dest_address],
    ['총 거리', typeof distance === 'number' ? `${addCommas(distance)}km` : ''],
    ['결제수단', pay_id],
  ];
  return (
    <KVPressable onPress={() => push('GNBUsageHistoryDetail', { history })} style={styles.card}>
      <RowView gap={8}>
        <KVIcon icon="icon-chauffeur-32" size={32} />
        <KVText b3 weight="700" containerStyle={{ flex: 1 }}>
          대리
        </KVText>
        <KVText b3 weight="700">
          <KVText b3 weight="700" color={green500}>
            {addCommas(pay_amt) || '-'}
          </KVText>
          {typeof pay_amt === 'number' && '원'}
        </KVText>
      </RowView>
      <View style={styles.detail}>
        <StatusText size="b5" status={status_code} time={joinTexts(date, week)} />
        <KVDivider size={1} color={gray100} />
        {rows.map(([label, value]) => (
          <RowView key={label} gap={12} alignItems="flex-start">
            <KVText b5 color={gray500}>
              {label}
            </KVText>
            <KVText b5 textAlign="right" containerStyle={styles.value}>
              {value}
            </KVText>
          </RowView>
        ))}
      </View>
    </KVPressable>
  );
}
