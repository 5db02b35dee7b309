import { useRef } from 'react';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { RowView } from '@/design-system/RowView';
import { SheetIntro } from '@/design-system/SheetIntro';
import { useKVStyles } from '@/design-system/scaling';
import { Button } from '@/design-system/ui-kit';

type Props = {
  visible: boolean;
  onClose: () => void;
  onPressCancel: () => unknown;
  onPressConfirm: () => unknown;
};

/** Offers to record expenses automatically from payment notices. */
export function ExpenditureLogAutomationBottomSheet({ visible, onClose, onPressCancel, onPressConfirm }: Props) {
  const { basePadding } = useKVStyles();
  const sheet = useRef<BottomSheetHandle>(null);
  const closeAnd = (action: () => unknown) => () => {
    sheet.current?.close();
    return action();
  };
  return (
    <KVBottomSheet
      ref={sheet}
      label="지출 기록 자동화"
      visible={visible}
      type="accordion"
      canCloseBackdropPress
      onClose={onClose}
    >
      <SheetIntro
        title={'지출 기록 자동화 기능으로\n편리한 지출관리 하세요!'}
        text="SMS, 푸시, 카톡 등으로 발송되는 결제 알림 중 차량관련 지출 건만 자동으로 등록해 드려요"
        icon="icon-service-inspection-80"
      />
      <RowView gap={8} style={{ paddingHorizontal: basePadding }}>
        <Button
          text="다음에"
          variant="outline-secondary"
          onPress={closeAnd(onPressCancel)}
          containerStyle={{ flex: 1 }}
        />
        <Button text="설정" onPress={closeAnd(onPressConfirm)} containerStyle={{ flex: 1 }} />
      </RowView>
    </KVBottomSheet>
  );
}
