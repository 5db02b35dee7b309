import { ScrollView } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { push } from '@/core/navigation';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { SubScreenView } from '@/design-system/SubScreenView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { PageTitle } from './PageTitle';

/** The reasons for leaving, with the server's ids. `screen` asks for details of the reason. */
const REASONS = [
  { id: 4, screen: 'GNBUserDeactivationDisappointment', title: '서비스가 마음에 들지 않아요.' },
  { id: 3, screen: 'GNBUserDeactivationNoGuideLine', title: '앱 사용법을 모르겠어요.' },
  { id: 1, screen: 'GNBUserDeactivationNotUsing', title: '사용하지 않는 앱이에요.' },
  { id: 5, screen: 'GNBUserDeactivationBugAndEtc', title: '서비스에 오류가 많아요.' },
  { id: 0, screen: 'GNBUserDeactivationBugAndEtc', title: '기타 / 직접 입력' },
] as const;

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: basePadding,
      paddingVertical: adjustScale(16),
    },
  }) as const;

function MenuItem({ label, onPress }: { label: string; onPress: () => void }) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <KVPressable onPress={onPress} style={styles.row}>
      <KVText b3 weight="500">
        {label}
      </KVText>
      <KVIcon icon="icon-caret-right-24" />
    </KVPressable>
  );
}

/** The first step of deleting an account: the reason. */
export default function GNBUserDeactivationScreen() {
  const { sendEvent } = useAnalytics();
  return (
    <SubScreenView>
      <ScrollView>
        <PageTitle title={'카브린을 떠나시는\n이유를 알려주세요.'} />
        {REASONS.map(({ id, screen, title }) => (
          <MenuItem
            key={id}
            label={title}
            onPress={() => {
              sendEvent('WITHDRAWAL_REASON_BUTTON_CLICK', { mixpanel: { eventParams: { reason_type: title } } });
              push(screen, { reasonId: id });
            }}
          />
        ))}
      </ScrollView>
    </SubScreenView>
  );
}
