import type { MyCar, ReNewInsuranceInfo } from '@/api/rest/driver.types';
import { push } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { useKVTheme } from '@/design-system/theme';
import { useMyCar } from '@/features/my-car/public';
import { GNBReNewInsuranceCard } from './GNBReNewInsuranceCard';

type Props = { car?: MyCar; record?: ReNewInsuranceInfo };

/** The insurance that follows a car's present one, or the way to write it down. */
export function Renewal({ car, record }: Props) {
  const { green500, white } = useKVTheme();
  const { removeReNewInsurance } = useMyCar();
  const open = () => car && push('GNBReNewInsuranceRegist', { selectedCar: car });
  if (record) {
    return (
      <GNBReNewInsuranceCard
        expecetedDate={record.expecetedDate}
        insuranceId={Number(record.insuranceId)}
        insuranceName={record.insuranceName}
        onUpdateReNewInsurancePress={open}
        onDeleteReNewInsurancePress={() => car && removeReNewInsurance(car.vehicleId)}
      />
    );
  }
  return (
    <KVButton
      text="갱신보험 미리 등록하기"
      size="padding-width"
      color={white}
      textColor={green500}
      buttonStyle={{ borderWidth: 1, borderColor: green500 }}
      onPress={open}
    />
  );
}
