import { push } from '@/core/navigation';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { SectionButton } from '../SectionButton';
import { useRequireMainCar } from '../useRequireMainCar';

/** Shown for a car without an odometer reading: without one, the server cannot tell what is due. */
export function EmptyDrivingLog() {
  const requireMainCar = useRequireMainCar();
  return (
    <>
      <KVText b2 weight="700">
        {'소모품 교체주기를\n알려드려요'}
      </KVText>
      <KVImage img="inspection-default" fullWidth aspectRatio={295 / 132} resizeMode="contain" />
      <RowView gap={8}>
        <SectionButton
          title="주행거리 등록"
          onPress={requireMainCar((vehicleId) => push('DrivingLogWrite', { isEditable: false, vehicleId }))}
        />
        <SectionButton
          title="정비 내역 기록"
          highlight
          onPress={requireMainCar(() => push('ExpenditureLogSelectRepair', { form: { expenditureType: 'REPAIR' } }))}
        />
      </RowView>
    </>
  );
}
