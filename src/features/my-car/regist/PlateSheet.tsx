import { useState } from 'react';
import { View } from 'react-native';
import { KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVButton } from '@/design-system/KVButton';
import { KVText } from '@/design-system/KVText';
import { useKVStyles } from '@/design-system/scaling';
import { TextInputView } from '@/design-system/TextInputView';
import { useFormLock } from '@/design-system/useFormLock';
import { CommonPlateTextInput } from '../plate/CommonPlateTextInput';

type Props = {
  visible: boolean;
  onSubmit: (plateNumber: string) => Promise<unknown>;
  /** The typed text stays for the next time. */
  onClose: () => void;
};

/** Asks for the plate number, the last step of a registration by hand. */
export function PlateSheet({ visible, onSubmit, onClose }: Props) {
  const { basePadding, adjustScale } = useKVStyles();
  const [plateNumber, setPlateNumber] = useState('');
  const [isValid, setValid] = useState(false);
  const { lock, lockWhile } = useFormLock();
  return (
    <KVBottomSheet
      label="번호판 입력"
      visible={visible}
      fullSize
      hasHeader
      hasBottomInsets={false}
      canCloseBackdropPress
      onClose={onClose}
    >
      <TextInputView>
        <View style={{ flex: 1, padding: basePadding, gap: adjustScale(32), ...lock }}>
          <KVText b1 weight="700" accessibilityRole="header">
            {'차량번호를 미리 입력하면\n더 편하게 사용하실 수 있어요'}
          </KVText>
          <CommonPlateTextInput plateNumber={plateNumber} onChangeText={setPlateNumber} onValidChanged={setValid} />
        </View>
        <KVButton
          text="등록하기"
          disabled={!plateNumber || !isValid}
          onPress={() => lockWhile(() => onSubmit(plateNumber))}
        />
      </TextInputView>
    </KVBottomSheet>
  );
}
