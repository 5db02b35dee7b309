import { push } from '@/core/navigation';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { Loading } from '@/design-system/Loading';
import { useDrivingLogCount } from './queries';
import type { DrivingLogList } from './useNextPage';

/** What stands where no reading does: only a car without any is invited to its first. */
export function DrivingLogNothing({ vehicleId, log }: { vehicleId: number; log: DrivingLogList }) {
  const count = useDrivingLogCount({ vehicleId, enabled: log.isSuccess });
  if (log.isLoading || count.isFetching) return <Loading />;
  if (log.isLoadingError) {
    return (
      <KVEmptyContents
        emptyTitle="주행 기록을 불러오지 못했어요"
        buttonTitle="다시 시도"
        onButtonPress={() => log.refetch()}
      />
    );
  }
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
