import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useProfile } from '@/api/queries/profile';
import type { MyCar } from '@/api/rest/driver.types';
import { useToday } from '@/core/clock';
import { dayjs } from '@/core/date';
import { push, type ScreenProps } from '@/core/navigation';
import { policyEnd } from '@/core/policy';
import { KVAnimatedTopTab } from '@/design-system/KVAnimatedTopTab';
import { KVButton } from '@/design-system/KVButton';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { InfoBox } from '../InfoBox';
import { PolicyHeading } from '../PolicyHeading';
import { Renewal } from '../renewal/Renewal';
import { EmergencyHistory } from '../roadside/EmergencyHistory';
import { useInsuredCar } from '../useInsuredCar';
import { withOwnerName } from '../withUserName';
import { InsuranceCoverageInfo } from './InsuranceCoverageInfo';
import { useInsuranceCoverage } from './useInsuranceCoverage';

const INSURANCE_DETAIL_TAB_LIST = [
  { id: 'info', title: '보험' },
  { id: 'coverage', title: '보장내용' },
  { id: 'emergency', title: '요청내역' },
];

/** The insurer that works with the service: only its policies have tabs for their coverage and for roadside help. */
const SPONSOR = '현대해상';

const createStyles = ({ adjustScale, basePadding, gray100 }: StyleValues) =>
  ({
    content: { padding: basePadding, paddingBottom: adjustScale(40) },
    sections: { gap: adjustScale(24) },
    // The negative margins put the tabs right below the grey band, from edge to edge.
    tabs: {
      marginTop: -adjustScale(24),
      marginHorizontal: -basePadding,
      borderBottomWidth: 1,
      borderBottomColor: gray100,
    },
  }) as const;

const formatPeriod = (start: string) =>
  [dayjs(start), policyEnd(start)].map((day) => day.format('YY. M. DD')).join(' ~ ');

const policyRowsOf = (insurerName: string | undefined, today: Date, car?: MyCar) => [
  { label: '보험사', value: insurerName },
  // A policy without a stored start is shown as if it began today.
  { label: '보험기간', value: car && formatPeriod(car.insuranceJoinDate || today.toISOString()) },
  { label: '차량번호', value: car?.vehicleNumber },
  { label: '차량명', value: car?.modelName },
];

/** A car's policy: its coverage, its renewal and the requests for roadside help. */
export default function GNBInsuranceDetailScreen({ route }: ScreenProps<'GNBInsuranceDetail'>) {
  const { car, insurers } = useInsuredCar(route.params?.selectedCar);
  const { profile } = useProfile();
  const coverageQuery = useInsuranceCoverage(car);
  const [tabIndex, setTabIndex] = useState(0);
  const today = useToday();
  const { styles } = useResponsiveStyle(createStyles);
  const insurerName = insurers.data?.find(
    ({ insuranceCompanyId }) => insuranceCompanyId === car?.insuranceCompanyId,
  )?.name;
  const hasTabs = insurerName === SPONSOR;
  const coverageSection = car && (
    <QueryView query={coverageQuery} errorSubject="보장내용을">
      {(rows) => <InsuranceCoverageInfo insuranceCoverage={rows} hasTitle={!hasTabs} />}
    </QueryView>
  );
  return (
    <SubScreenView>
      <QueryView query={insurers} errorSubject="보험 정보를">
        {() => (
          <>
            <ScrollView contentContainerStyle={styles.content}>
              <PolicyHeading>{withOwnerName(profile, '의\n등록된 보험입니다')}</PolicyHeading>
              <View style={styles.sections}>
                {hasTabs ? (
                  <KVAnimatedTopTab
                    items={INSURANCE_DETAIL_TAB_LIST}
                    type="fill"
                    selectedIdx={tabIndex}
                    onTabChange={(_, index) => setTabIndex(index)}
                    containerStyle={styles.tabs}
                  />
                ) : (
                  coverageSection
                )}
                {(!hasTabs || tabIndex === 0) && (
                  <>
                    <InfoBox size="b4" rows={policyRowsOf(insurerName, today, car)} />
                    {car && <Renewal car={car} />}
                  </>
                )}
                {hasTabs && tabIndex === 1 && coverageSection}
                {hasTabs && tabIndex === 2 && <EmergencyHistory vehicleId={car?.vehicleId} />}
              </View>
            </ScrollView>
            <KVButton text="수정하기" onPress={() => push('GNBMyCarInsurance', car && { selectedCar: car })} />
          </>
        )}
      </QueryView>
    </SubScreenView>
  );
}
