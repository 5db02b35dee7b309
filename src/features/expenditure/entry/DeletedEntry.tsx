import { useEffect } from 'react';
import { invalidateTags } from '@/api/cacheTags';
import { closeScreens, returnTo } from '@/core/navigation';
import { Gone } from '@/design-system/Gone';

/** Shown when the account has no such entry: it was deleted, or the notice was for another account. */
export function DeletedEntry() {
  // The log below may still list the entry and count it.
  useEffect(() => void invalidateTags(['expense'], { resetsLists: true }).catch(() => {}), []);
  return (
    <Gone
      title="지출 기록을 찾을 수 없어요"
      description="삭제되었거나 다른 계정의 기록이에요"
      buttonTitle="지출 기록 보기"
      onPress={() => {
        closeScreens(1);
        returnTo('ExpenditureLogList');
      }}
    />
  );
}
