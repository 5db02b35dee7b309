import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import type { MyCar } from '@/api/rest/driver.types';
import { SPONSORED_INSURANCE_COMPANY } from '@/core/constants/codes';
import { CONNECTED_CAR_LIST } from '@/core/constants/connectedCars';
import { push } from '@/core/navigation';
import { policyEnd } from '@/core/policy';
import { InsurerPicture } from '@/design-system/InsurerPicture';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useInsuranceCompanyInfo } from '../cars/useInsuranceCompanyInfo';
import { GNBConnectedTooltip } from './GNBConnectedTooltip';

const createStyles = ({ adjustScale, green50, gray100 }: StyleValues) =>
  ({
    box: { borderWidth: 1, borderRadius: adjustScale(12), borderColor: gray100, zIndex: 1 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: adjustScale(8),
      minHeight: adjustScale(56),
      paddingHorizontal: adjustScale(16),
    },
    name: { flexShrink: 1 },
    badge: {
      borderRadius: adjustScale(12),
      paddingHorizontal: adjustScale(8),
      paddingVertical: adjustScale(2),
      backgroundColor: green50,
    },
  }) as const;

type RowProps = { icon: ReactNode; name: string; state: ReactNode; onPress: () => void };

function ServiceRow({ icon, name, state, onPress }: RowProps) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <KVPressable onPress={onPress} style={styles.row}>
      <RowView gap={8} style={styles.name}>
        {icon}
        <KVText b4 weight="600" numberOfLines={1} containerStyle={styles.name}>
          {name}
        </KVText>
      </RowView>
      <RowView gap={4}>
        {state}
        <KVIcon icon="icon-caret-right-24" />
      </RowView>
    </KVPressable>
  );
}

/** The car's policy and the way to it. */
function Insurance({ car }: { car: MyCar }) {
  const { styles, gray400 } = useResponsiveStyle(createStyles);
  const { insuranceCompanyList, retryInsurers } = useInsuranceCompanyInfo();
  const insurer = insuranceCompanyList?.find(({ insuranceCompanyId: id }) => id === car.insuranceCompanyId);
  const isSponsored = SPONSORED_INSURANCE_COMPANY.includes(car.insuranceCompanyId ?? 0);
  const open = () => push(isSponsored ? 'GNBInsuranceDetail' : 'GNBMyCarInsurance', { selectedCar: car });
  if (car.insuranceCompanyId && !insuranceCompanyList) {
    if (!retryInsurers) return <View aria-busy style={styles.row} />;
    return (
      <ServiceRow
        icon={<KVIcon icon="icon-insurance-24" />}
        name="보험을 불러오지 못했어요"
        state={
          <KVText b5 weight="600">
            다시 시도
          </KVText>
        }
        onPress={() => retryInsurers()}
      />
    );
  }
  return (
    <ServiceRow
      icon={<InsurerPicture logo={insurer?.logoCopy} />}
      name={insurer?.name ?? '보험을 등록하세요'}
      state={
        <KVText b5 color={gray400}>
          {insurer && car.insuranceJoinDate
            ? `${policyEnd(car.insuranceJoinDate).format('YY. MM. DD')} 만료`
            : '등록하기'}
        </KVText>
      }
      onPress={open}
    />
  );
}

/** The car's link with its maker's service, for makers that have one. */
function Connected({ car }: { car: MyCar }) {
  const { styles, gray100, gray400, green700 } = useResponsiveStyle(createStyles);
  const [isTooltipShown, setTooltipShown] = useState(true);
  const isLinked = !!car.vehicleConnected;
  return (
    <View style={{ borderTopWidth: 1, borderColor: gray100, zIndex: 1 }}>
      <ServiceRow
        icon={<KVIcon icon="icon-connected-car-32" size={24} />}
        name="커넥티드 서비스"
        state={
          isLinked ? (
            <KVText dt1 weight="600" color={green700} containerStyle={styles.badge}>
              연동중
            </KVText>
          ) : (
            <KVText b5 color={gray400}>
              연동하기
            </KVText>
          )
        }
        onPress={() => push('GNBMyCarConnected', { selectedCar: car })}
      />
      {!isLinked && isTooltipShown && <GNBConnectedTooltip onClosePress={() => setTooltipShown(false)} />}
    </View>
  );
}

export function CarServices({ car }: { car: MyCar }) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.box}>
      <Insurance car={car} />
      {String(car.makerId ?? 0) in CONNECTED_CAR_LIST && <Connected car={car} />}
    </View>
  );
}
