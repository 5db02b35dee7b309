import { View } from 'react-native';
import type { InspectionEstimationSummary } from '@/api/rest/vehicleInspection.types';
import { formatTwoDigits } from '@/core/format';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Damage = InspectionEstimationSummary['summary'][number];

const DAMAGE_TYPE_TEXT: Record<string, string> = {
  SCRATCH: '스크래치',
  DENT: '찌그러짐',
  CRACK: '파손',
  MISSING: '망실',
  GLASS: '유리 손상',
};

const createStyles = ({ adjustScale, basePadding, gray50, white }: StyleValues) =>
  ({
    container: { flexGrow: 1, padding: basePadding, gap: adjustScale(16), backgroundColor: gray50 },
    section: { borderRadius: adjustScale(12), padding: adjustScale(16), gap: adjustScale(16), backgroundColor: white },
    card: { gap: adjustScale(8) },
    confidence: { borderRadius: adjustScale(8), padding: adjustScale(12), backgroundColor: gray50 },
  }) as const;

function VehicleInspectCard({ partName, damageType, confidenceLevel }: Damage) {
  const { styles, gray500, green500 } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.card}>
      <KVText b4 weight="600">
        {partName && `${partName} ・ `}
        <KVText b4 weight="600" color={green500}>
          {DAMAGE_TYPE_TEXT[damageType]}
        </KVText>
      </KVText>
      {typeof confidenceLevel === 'number' && (
        <RowView style={styles.confidence}>
          <KVText b5 color={gray500}>
            신뢰도
          </KVText>
          <KVText b5 weight="600">{`${formatTwoDigits(confidenceLevel)}%`}</KVText>
        </RowView>
      )}
    </View>
  );
}

function VehicleInspectSection({ label, summaryList }: { label: string; summaryList: Damage[] }) {
  const { styles, green500 } = useResponsiveStyle(createStyles);
  if (summaryList.length === 0) return null;
  return (
    <View style={styles.section}>
      <RowView>
        <KVText b3 weight="700">
          {label}
          <KVText b3 weight="700" color={green500}>
            {` ${summaryList.length}개`}
          </KVText>
        </KVText>
        <KVIcon icon="icon-caret-up-24" />
      </RowView>
      {summaryList.map((damage, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: one part may have several damages of a kind
        <VehicleInspectCard key={index} {...damage} />
      ))}
    </View>
  );
}

/** The damages: first the parts to replace, then all others, which are repaired in one way or another. */
export function VehicleInspectSummaryList({ summaryList }: { summaryList: Damage[] }) {
  const { styles } = useResponsiveStyle(createStyles);
  const isExchange = ({ repairType }: Damage) => repairType === 'exchange';
  return (
    <View style={styles.container}>
      <VehicleInspectSection label="교환" summaryList={summaryList.filter(isExchange)} />
      <VehicleInspectSection label="수리" summaryList={summaryList.filter((damage) => !isExchange(damage))} />
    </View>
  );
}
