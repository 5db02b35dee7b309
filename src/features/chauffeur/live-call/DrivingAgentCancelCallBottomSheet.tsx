import { useRef } from 'react';
import { View } from 'react-native';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { Button } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  visible: boolean;
  desc: string;
  /** Called when the sheet has slid out. */
  onClose: () => void;
  onPressCancelCall: () => unknown;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  content: { paddingTop: adjustScale(32), paddingHorizontal: basePadding },
  desc: { marginTop: adjustScale(8), marginBottom: adjustScale(28) },
  button: { flex: 1 },
});

/** Asks for confirmation when the user cancels a call that no driver has accepted yet. */
export function DrivingAgentCancelCallBottomSheet({ visible, desc, onClose, onPressCancelCall }: Props) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  const sheet = useRef<BottomSheetHandle>(null);
  const close = () => sheet.current?.close();
  return (
    <KVBottomSheet ref={sheet} label="호출 취소" visible={visible} type="base" canCloseBackdropPress onClose={onClose}>
      <View style={styles.content}>
        <KVText b2 weight="700" textAlign="center">
          호출을 취소하시겠어요?
        </KVText>
        <KVText b4 color={gray500} textAlign="center" containerStyle={styles.desc}>
          {desc}
        </KVText>
        <RowView gap={8}>
          <Button text="호출 유지하기" variant="solid-assistive" onPress={close} containerStyle={styles.button} />
          <Button
            text="호출 취소하기"
            isIrreversible
            onPress={async () => {
              await onPressCancelCall();
              close();
            }}
            containerStyle={styles.button}
          />
        </RowView>
      </View>
    </KVBottomSheet>
  );
}
