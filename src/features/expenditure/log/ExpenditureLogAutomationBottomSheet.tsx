import { useRef } from 'react';
import { View } from 'react-native';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { KVStyles } from '@/design-system/scaling';
import { Button } from '@/design-system/ui-kit';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  visible: boolean;
  onClose: () => void;
  onPressCancel: () => unknown;
  onPressConfirm: () => unknown;
};

const sheet = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    content: {
      alignItems: 'center',
      gap: adjustScale(16),
      paddingHorizontal: basePadding,
      paddingTop: adjustScale(28),
      paddingBottom: adjustScale(24),
    },
    buttons: { paddingHorizontal: basePadding },
    button: { flex: 1 },
  } as const;
};

/** Offers to let payment notices write the entries. */
export function ExpenditureLogAutomationBottomSheet({ visible, onClose, onPressCancel, onPressConfirm }: Props) {
  const { styles } = useResponsiveStyle(sheet);
  const box = useRef<BottomSheetHandle>(null);
  const closing = (act: () => unknown) => () => {
    box.current?.close();
    return act();
  };
  return (
    <KVBottomSheet ref={box} visible={visible} type="accordion" canCloseBackdropPress onClose={onClose}>
      <View style={styles.content}>
        <KVText b2 weight="700" textAlign="center">
          {'지출 기록 자동화 기능으로\n편리한 지출관리 하세요!'}
        </KVText>
        <KVText b4 weight="400" textAlign="center" lineBreakStrategyIOS="hangul-word">
          SMS, 푸시, 카톡 등으로 발송되는 결제 알림 중 차량관련 지출 건만 자동으로 등록해 드려요
        </KVText>
        <KVIcon icon="icon-service-inspection-80" size={80} />
      </View>
      <RowView gap={8} style={styles.buttons}>
        <Button
          text="다음에"
          variant="outline-secondary"
          onPress={closing(onPressCancel)}
          containerStyle={styles.button}
        />
        <Button text="설정" onPress={closing(onPressConfirm)} containerStyle={styles.button} />
      </RowView>
    </KVBottomSheet>
  );
}
