import { useEffect } from 'react';
import { KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVButton } from '@/design-system/KVButton';
import { SheetIntro } from '@/design-system/SheetIntro';
import { useKVStyles } from '@/design-system/scaling';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { useShortcutNavigation } from '@/gates/shortcuts/useShortcutNavigation';

/** Invites the user to record a recent repair. */
export function InspectionGuideBottomSheet({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) {
  const { basePadding } = useKVStyles();
  const { navigateByScreenTypes } = useShortcutNavigation();
  return (
    <KVBottomSheet label="정비 기록 입력" visible={isVisible} type="accordion" canCloseBackdropPress onClose={onClose}>
      <SheetIntro
        title={'최근 정비 기록을\n입력해 보세요!'}
        text={'최근 정비기록을 입력하면\n정확한 정비 시기를 자동으로 알려 드려요'}
        icon="icon-visit-repair-renewal-80"
      />
      <KVButton
        text="정비 기록하기"
        size="padding-width"
        containerStyle={{ marginHorizontal: basePadding }}
        onPress={() => {
          void navigateByScreenTypes('ExpenditureLogSelectRepair', 'screen', { form: { expenditureType: 'REPAIR' } });
          onClose();
        }}
      />
    </KVBottomSheet>
  );
}

/** The sheet for a screen whose route parameter asks for it. `onShown` resets the parameter. */
export function InspectionGuide({ isRequested = false, onShown }: { isRequested?: boolean; onShown: () => void }) {
  const { isVisible, openSheet, closeSheet } = useBottomSheet();
  useEffect(() => {
    if (!isRequested) return;
    openSheet();
    onShown();
  }, [isRequested, openSheet, onShown]);
  return <InspectionGuideBottomSheet isVisible={isVisible} onClose={closeSheet} />;
}
