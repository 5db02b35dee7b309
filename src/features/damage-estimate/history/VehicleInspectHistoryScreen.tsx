import { SectionList, View } from 'react-native';
import type { InspectionHistory } from '@/api/rest/vehicleInspection.types';
import { push } from '@/core/navigation';
import { useRefetchOnForeground } from '@/core/useRefetchOnFocus';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import type { ColorToken } from '@/design-system/palette';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVTheme } from '@/design-system/theme';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useVehicleInspectionData } from '../useVehicleInspectionData';
import { daySections } from './daySections';
import { VehicleInspectNoContent } from './VehicleInspectNoContent';

type Badge = { text: string; color: ColorToken; ground: ColorToken };
const INSPECT_STATE_BADGE: Record<string, Badge> = {
  not_a_car: { text: '인식불가', color: 'error', ground: 'error-bg' },
  process_complete: { text: '분석완료', color: 'success', ground: 'success-bg' },
  service_disable: { text: '지원불가', color: 'error', ground: 'error-bg' },
  no_need_repair: { text: '손상없음', color: 'normal', ground: 'normal-bg' },
};
const IN_PROGRESS_BADGE: Badge = { text: '분석중', color: 'info', ground: 'info-bg' };

/** What the page says in place of a report, for estimates that have ended without one. */
const NO_REPORT: Record<string, { icon: IconKey; desc: string }> = {
  no_need_repair: { icon: 'icon-car-no-need-repair-80', desc: '차가 너무 깨끗해\n수리할 내용이 없어요!' },
  not_a_car: { icon: 'icon-default-car-80', desc: '인식할 수 없는 사진입니다.\n올바른 차량 사진을 올려주세요.' },
  service_disable: { icon: 'icon-default-car-80', desc: '해당 차종은\n서비스가 지원되지 않아요.' },
};

/** While the photos are still being analysed, this does nothing. */
function openReport({ inspectId }: InspectionHistory, inspectState: string) {
  const explanation = NO_REPORT[inspectState];
  if (inspectState === 'process_complete') push('VehicleInspectSummary', { estimationId: inspectId });
  else if (explanation) push('VehicleInspectNoContent', explanation);
}

const createStyles = ({ adjustScale, basePadding, gray100 }: StyleValues) =>
  ({
    content: { padding: basePadding },
    dayHeading: { paddingBottom: adjustScale(8) },
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      borderWidth: 1,
      borderRadius: adjustScale(12),
      padding: adjustScale(16),
      marginBottom: adjustScale(8),
      borderColor: gray100,
    },
    texts: { flexShrink: 1, alignItems: 'flex-start' },
    badge: {
      marginTop: adjustScale(8),
      borderRadius: adjustScale(20),
      paddingHorizontal: adjustScale(8),
      paddingVertical: adjustScale(2),
    },
    sectionGap: { height: adjustScale(14) },
  }) as const;

function VehicleInspectStateBadge({ state }: { state: string }) {
  const { styles } = useResponsiveStyle(createStyles);
  const theme = useKVTheme();
  const { text, color, ground: background } = INSPECT_STATE_BADGE[state] ?? IN_PROGRESS_BADGE;
  return (
    <KVText
      dt1
      weight="700"
      color={theme[color]}
      containerStyle={[styles.badge, { backgroundColor: theme[background] }]}
    >
      {text}
    </KVText>
  );
}

type CardProps = {
  history: InspectionHistory;
  onHistoryPress: (history: InspectionHistory, inspectState: string) => unknown;
};

function VehicleInspectHistoryCard({ history, onHistoryPress }: CardProps) {
  const { vehicleBrandName, vehicleModel, inspectState } = history;
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <KVPressable onPress={() => onHistoryPress(history, inspectState)} style={styles.card}>
      <View style={styles.texts}>
        <KVText weight="700">{vehicleBrandName}</KVText>
        <KVText b4 weight="400">
          {vehicleModel}
        </KVText>
        <VehicleInspectStateBadge state={inspectState} />
      </View>
      <KVIcon icon="icon-caret-right-24" />
    </KVPressable>
  );
}

/** The user's estimates, day by day. */
export default function VehicleInspectHistoryScreen() {
  const { histories } = useVehicleInspectionData();
  // A KakaoTalk message tells the user that the report is ready, often while this list is still open.
  useRefetchOnForeground(histories);
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  return (
    <SubScreenView>
      <QueryView query={histories} errorSubject="이용 내역을">
        {(estimates) =>
          estimates.length ? (
            <SectionList
              sections={daySections(estimates)}
              keyExtractor={({ claimTaskId }, index) => `${claimTaskId}_${index}`}
              stickySectionHeadersEnabled={false}
              showsVerticalScrollIndicator={false}
              contentContainerStyle={styles.content}
              renderSectionHeader={({ section }) => (
                <KVText b5 color={gray500} containerStyle={styles.dayHeading}>
                  {section.date}
                </KVText>
              )}
              renderItem={({ item }) => <VehicleInspectHistoryCard history={item} onHistoryPress={openReport} />}
              renderSectionFooter={() => <View style={styles.sectionGap} />}
            />
          ) : (
            <VehicleInspectNoContent icon="icon-default-car-80" desc="이용 내역이 없습니다." />
          )
        }
      </QueryView>
    </SubScreenView>
  );
}
