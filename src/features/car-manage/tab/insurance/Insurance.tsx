import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useToday } from '@/core/clock';
import { policyEnd } from '@/core/policy';
import { InsurerPicture } from '@/design-system/InsurerPicture';
import { KVHighlightText } from '@/design-system/KVHighlightText';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useInsuranceCompanyInfo, useMyCar } from '@/features/my-car/public';
import { SectionButton } from '../SectionButton';
import { daysUntilPolicyEnd, policyStateOf } from './policyDays';
import { useInsuranceButtonSection } from './useInsuranceButtonSection';

const createStyles = ({ adjustScale, gray100 }: StyleValues) =>
  ({
    box: { borderWidth: 1, borderRadius: adjustScale(12), padding: adjustScale(16), gap: adjustScale(16) },
    header: { flexDirection: 'row', alignItems: 'center', gap: adjustScale(12) },
    frame: { padding: adjustScale(7), borderWidth: 1, borderRadius: 100, borderColor: gray100 },
    texts: { flex: 1, gap: adjustScale(2) },
    rows: { gap: adjustScale(8) },
  }) as const;

const dayText = (days: number) => (days < 0 ? '만료' : `D-${days === 0 ? 'day' : days}`);

function PolicyHeader({ picture, title, subtitle }: { picture: ReactNode; title: ReactNode; subtitle: ReactNode }) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <>
      <View style={styles.frame}>{picture}</View>
      <View style={styles.texts}>
        {title}
        {subtitle}
      </View>
    </>
  );
}

/** The main car's policy. Until it `hasLoaded`, the user must not be asked to register one. */
function usePolicy() {
  const { hasNoCar, mainCar, myInsuranceInfo: policy, retryMyCarList } = useMyCar();
  const { insuranceCompanyList, retryInsurers } = useInsuranceCompanyInfo();
  const isInsured = mainCar?.insuranceCompanyId && mainCar.insuranceJoinDate;
  const hasLoaded = hasNoCar || (mainCar && (!isInsured || insuranceCompanyList));
  return { policy, hasLoaded, retry: retryMyCarList ?? retryInsurers };
}

/** The main car's insurance: its insurer, the days until it ends, and buttons to renew it or call for help. */
export function Insurance({ style }: { style?: StyleProp<ViewStyle> }) {
  const { policy, hasLoaded, retry } = usePolicy();
  const { buttonsBySection, openPolicy } = useInsuranceButtonSection();
  const { styles, gray100, gray300, gray500, gray900, error, green500, adjustScale } = useResponsiveStyle(createStyles);
  const today = useToday();
  const days = policy && daysUntilPolicyEnd(policy.insuranceJoinDate, today);
  if (!hasLoaded) {
    return (
      <View style={[styles.box, { borderColor: gray100 }, style]}>
        {retry ? (
          <LoadErrorLine errorSubject="보험을" onRetry={retry} />
        ) : (
          <Loading style={{ minHeight: adjustScale(96) }} />
        )}
      </View>
    );
  }
  return (
    <View style={[styles.box, { borderColor: gray100 }, style]}>
      {policy && days !== undefined ? (
        <KVPressable disabled={days < 0} onPress={openPolicy} style={styles.header}>
          <PolicyHeader
            picture={<InsurerPicture logo={policy.insuranceCompanyLogo} />}
            title={
              <KVText b4 weight="600" color={days < 0 ? gray300 : gray900}>
                {policy.insuranceCompanyName}
              </KVText>
            }
            subtitle={
              <KVHighlightText
                b5
                color={gray500}
                // The service's divider is a small letter L.
                text={`${dayText(days)}  l  ${policyEnd(policy.insuranceJoinDate).format('YY년 MM월 DD일')} 만기`}
                highlightText={dayText(days)}
                highlightColor={days <= 30 ? error : green500}
                highlightWeight="600"
              />
            }
          />
        </KVPressable>
      ) : (
        <View style={styles.header}>
          <PolicyHeader
            picture={<KVIcon icon="icon-insurance-24" />}
            title={
              <KVText b4 weight="600">
                내 차 보험
              </KVText>
            }
            subtitle={
              <KVText b5 color={gray500}>
                가입된 보험 등록하고 만기 일정 관리하세요
              </KVText>
            }
          />
        </View>
      )}
      <View style={styles.rows}>
        {buttonsBySection[policyStateOf(days)].map((row) => (
          <RowView key={row[0]?.title} gap={8}>
            {row.map(({ title, action, highlight }) => (
              <SectionButton key={title} title={title} highlight={highlight} onPress={action} />
            ))}
          </RowView>
        ))}
      </View>
    </View>
  );
}
