import { useEffect } from 'react';
import { invalidateTags } from '@/api/cacheTags';
import { queryKeyRegistry } from '@/api/queryKeys';
import { closeScreens, returnTo } from '@/core/navigation';
import { Gone } from '@/design-system/Gone';
import { SubScreenView } from '@/design-system/SubScreenView';
import { withMainCar } from '@/gates/withMainCar';

const BUTTON_TITLES = { DrivingLogList: '내 차 주행 기록 보기', InspectionList: '내 차 정비 항목 보기' };

type Props = {
  /** An item has been deleted, not its car. */
  isItem?: boolean;
  /** The main car's list, to which the button leads. */
  list: keyof typeof BUTTON_TITLES;
};

/** Shown when the server no longer has the car or its record: an old notice may still lead there. */
export function DeletedRecord({ isItem = false, list }: Props) {
  // The app may still list the car or the item, if the user has deleted it on another phone.
  useEffect(() => {
    const deletedKey = [queryKeyRegistry.INSPECTION_DETAIL];
    const reload = isItem
      ? invalidateTags(['car', 'maintenanceItem'], { resetsLists: true, deletedKey })
      : invalidateTags(['car']);
    reload.catch(() => {});
  }, [isItem]);
  const openList = () =>
    withMainCar((vehicleId) => {
      closeScreens(1);
      returnTo(list, { vehicleId });
    });
  return (
    <SubScreenView>
      <Gone
        title={isItem ? '삭제된 정비 항목이에요' : '삭제된 차량이에요'}
        buttonTitle={BUTTON_TITLES[list]}
        onPress={openList}
      />
    </SubScreenView>
  );
}
