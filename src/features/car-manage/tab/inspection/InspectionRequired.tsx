import { View } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { progressOf, remainingTexts } from '../../inspection/figures';
import type { InspectionListEntry } from '../../inspection/inspectionApi';
import { ProgressBar } from '../../inspection/ProgressBar';

const MAX_ROWS = 3;

function RemainingText({ entry }: { entry: InspectionListEntry }) {
  const { gray200, gray500 } = useKVTheme();
  const { distance, period } = remainingTexts(entry);
  return (
    <KVText dt1 color={gray500} textAlign="right">
      {distance}
      {distance && period && (
        <KVText dt1 color={gray200}>
          {/* The service's divider is a small letter L. */}
          {' l '}
        </KVText>
      )}
      {period}
      {' 남음'}
    </KVText>
  );
}

/** The first three items that are due, with what is left of their cycles. */
export function InspectionRequired({ inspectionList }: { inspectionList: InspectionListEntry[] }) {
  const { error, adjustScale } = useResponsiveStyle();
  return (
    <>
      <RowView>
        <KVText b2 weight="700">
          {'소모품 교체가\n필요해요'}
        </KVText>
        <KVIcon icon="icon-alert-triangle-filled-red" size={40} />
      </RowView>
      {inspectionList.slice(0, MAX_ROWS).map((entry) => (
        <RowView key={entry.inspectionItemDto.id} gap={16}>
          <KVText b5 weight="500" numberOfLines={1} containerStyle={{ flex: 1 }}>
            {entry.inspectionItemDto.name}
          </KVText>
          <View style={{ alignItems: 'flex-end', gap: adjustScale(4) }}>
            <ProgressBar
              color={error}
              percentage={progressOf(entry.inspectionStatusDto)}
              style={{ width: adjustScale(120) }}
            />
            <RemainingText entry={entry} />
          </View>
        </RowView>
      ))}
    </>
  );
}
