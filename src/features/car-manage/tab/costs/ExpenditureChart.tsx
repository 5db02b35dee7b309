import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { KVHighlightText } from '@/design-system/KVHighlightText';
import { KVTooltip } from '@/design-system/KVTooltip';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useAutoWrite, useExpenditureLogAutoRegisterCount } from '@/features/expenditure/public';
import { useShortcutNavigation } from '@/gates/shortcuts/useShortcutNavigation';
import { SectionBox } from '../SectionBox';
import { SectionButton } from '../SectionButton';
import { CARDS_HEIGHT, CostPager } from './CostPager';
import { useCostPages } from './useCostPages';

function AutoBadge({ count }: { count: number }) {
  const { white, gray800, green300, adjustScale } = useResponsiveStyle();
  return (
    <KVHighlightText
      dt2
      weight="600"
      color={white}
      text={`${count}건 자동 기록 중`}
      highlightText={`${count}건`}
      highlightColor={green300}
      containerStyle={{
        paddingHorizontal: adjustScale(8),
        paddingVertical: adjustScale(3),
        borderRadius: adjustScale(12),
        backgroundColor: gray800,
      }}
    />
  );
}

function AutoTooltip() {
  const { white, green300, adjustScale } = useResponsiveStyle();
  return (
    <KVTooltip
      reverseArrow
      containerStyle={{
        bottom: '100%',
        right: 0,
        marginTop: 0,
        marginBottom: adjustScale(10),
        padding: adjustScale(10),
      }}
    >
      <KVHighlightText dt1 color={white} text="귀찮음 OFF, 자동 ON" highlightText="자동 ON" highlightColor={green300} />
    </KVTooltip>
  );
}

/** This month's costs of the main car, and the buttons to record an expense. */
export function ExpenditureChart({ style }: { style?: StyleProp<ViewStyle> }) {
  const { vehicleId, pages, retry } = useCostPages();
  const { data: autoCount } = useExpenditureLogAutoRegisterCount({ vehicleId });
  const { isCanUseAutoWrite, autoWriteOnOffSetting: switches } = useAutoWrite();
  const { navigateByScreenTypes } = useShortcutNavigation();
  const { sendEvent } = useAnalytics();
  const isAutoOn = switches.NOTIFICATION || switches.SMS;
  const isAutoOffered = isCanUseAutoWrite && !isAutoOn;
  const isTooltipShown = isAutoOffered && pages?.[0]?.type === 'Initial';
  const { adjustScale } = useKVStyles();

  const body = () => {
    if (retry) return <LoadErrorLine errorSubject="이번달 지출을" onRetry={retry} />;
    return pages ? <CostPager pages={pages} /> : <Loading style={{ minHeight: adjustScale(CARDS_HEIGHT) }} />;
  };
  return (
    <SectionBox
      // A car without costs has a single page, which recommends the log. Any other single page gets that title too.
      title={pages?.length === 1 ? '차계부 기능 추천' : '이번달 차계부'}
      badge={isAutoOn && !!autoCount && <AutoBadge count={autoCount} />}
      onHeaderPress={() => {
        sendEvent('CLICK_CARMANAGE_SPENDINGRECORDS_HISTORY');
        return navigateByScreenTypes('ExpenditureLogList', 'screen');
      }}
      style={style}
    >
      {body()}
      <RowView gap={8} style={isTooltipShown && { marginTop: adjustScale(36) }}>
        <SectionButton
          title="지출 기록"
          highlight={!isAutoOffered}
          onPress={() => {
            sendEvent('CLICK_CARMANAGE_SPENDINGRECORDS_INPUT');
            return navigateByScreenTypes('ExpenditureLogSelectCategory', 'screen');
          }}
        />
        {isAutoOffered && (
          <View style={{ flex: 1, flexDirection: 'row' }}>
            {isTooltipShown && <AutoTooltip />}
            <SectionButton
              title="편리한 자동 기록"
              highlight
              onPress={() => navigateByScreenTypes('DataConnectSetting', 'screen')}
            />
          </View>
        )}
      </RowView>
    </SectionBox>
  );
}
