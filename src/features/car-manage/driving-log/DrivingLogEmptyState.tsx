import { push } from '@/core/navigation';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { Loading } from '@/design-system/Loading';
import { useDrivingLogCount } from './queries';

/** Shown for an empty driving log. It has a button to add a first reading if the car has none in any period. */
export function DrivingLogEmptyState({ vehicleId }: { vehicleId: number }) {
  const count = useDrivingLogCount({ vehicleId });
  if (count.isFetching) return <Loading />;
  const isFirst = count.isSuccess && count.data.payload <= 0;
  return (
    <KVEmptyContents
      emptyTitle="주행 기록이 없어요"
      emptyDescription={'기록 시, 주행거리 별\n정확한 정비 필요 시기를 알려 드립니다'}
      buttonTitle={isFirst ? '첫 기록 추가하기' : undefined}
      onButtonPress={() => push('DrivingLogWrite', { isEditable: false, vehicleId })}
    />
  );
}
