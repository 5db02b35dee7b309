import { useQuery } from '@tanstack/react-query';
import type { MyCar } from '@/api/rest/driver.types';
import { push } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { LoadErrorLine } from '@/design-system/LoadError';
import { useKVTheme } from '@/design-system/theme';
import { renewalQuery, useCarWrites } from '@/features/my-car/shared';
import { GNBReNewInsuranceCard } from './GNBReNewInsuranceCard';

/** A car's renewal insurance, or the button to register one. */
export function Renewal({ car }: { car: MyCar }) {
  const { data: renewal, isLoadingError, refetch } = useQuery(renewalQuery(car.vehicleId));
  const { green500, white } = useKVTheme();
  const { removeReNewInsurance } = useCarWrites();
  const openForm = () => push('GNBReNewInsuranceRegist', { selectedCar: car });
  if (isLoadingError) return <LoadErrorLine errorSubject="등록 예정 보험을" onRetry={refetch} />;
  if (renewal === undefined) return null;
  if (renewal) {
    return (
      <GNBReNewInsuranceCard
        expecetedDate={renewal.expecetedDate}
        insuranceId={Number(renewal.insuranceId)}
        insuranceName={renewal.insuranceName}
        onUpdateReNewInsurancePress={openForm}
        onDeleteReNewInsurancePress={() => removeReNewInsurance(car.vehicleId)}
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
      onPress={openForm}
    />
  );
}
