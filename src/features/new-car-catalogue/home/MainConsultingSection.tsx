import type { ActionEventKey } from '@/api/analytics/actionEvent';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { RowView } from '@/design-system/RowView';
import { SectionLayout } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useShortcutNavigation } from '@/gates/shortcuts/useShortcutNavigation';
import { ConsultingButton } from './ConsultingButton';

type Entry = {
  imageType: 'buy' | 'rent';
  title: string;
  tagList: string[];
  contractType: 'buying' | 'renting';
  /** A tap sends both events, the first one with the entry point. */
  events: [ActionEventKey, ActionEventKey];
  entryPoint: string;
};

const ENTRIES: Entry[] = [
  {
    imageType: 'buy',
    title: '신차 구매',
    tagList: ['# 할부 · 일시불', '# 최대 300만원 혜택'],
    contractType: 'buying',
    events: ['HOME_INSTALLMENT_OR_FULL_CLICK', 'INSTALLMENT_OR_FULL_CLICK'],
    entryPoint: 'installmentOrFull',
  },
  {
    imageType: 'rent',
    title: '렌트 · 리스',
    tagList: ['# 원하는 기간만큼', '# 사업자 #절세'],
    contractType: 'renting',
    events: ['HOME_LEASE_OR_RENT_CLICK', 'LEASE_OR_RENT_CLICK'],
    entryPoint: 'leaseOrRent',
  },
];

const createStyles = ({ adjustScale }: StyleValues) => ({ section: { paddingTop: adjustScale(20) } });

/** The entries to a consultation about buying or renting. */
export function MainConsultingSection() {
  const { styles } = useResponsiveStyle(createStyles);
  const { navigateByScreenTypes } = useShortcutNavigation();
  const { sendEvent } = useAnalytics();
  const openConsulting = ({ contractType, events: [homeEvent, event], entryPoint }: Entry) => {
    const result = navigateByScreenTypes('NewCarChoiceBrandInConsulting', 'screen', {
      contractType,
      requestType: 'consulting',
    });
    // The events are also sent when the user is asked to sign in first.
    sendEvent(homeEvent, { mixpanel: { eventParams: { entryPoint_page: entryPoint } } });
    sendEvent(event);
    return result;
  };
  return (
    <SectionLayout title="신차를 바로 상담하세요!" containerStyle={styles.section}>
      <RowView gap={8}>
        {ENTRIES.map((entry) => (
          <ConsultingButton key={entry.contractType} {...entry} onPress={() => openConsulting(entry)} />
        ))}
      </RowView>
    </SectionLayout>
  );
}
