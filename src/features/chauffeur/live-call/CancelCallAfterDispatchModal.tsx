import { View } from 'react-native';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CustomerCenterLink } from '../CustomerCenterLink';

type Props = { visible: boolean; onClose: () => unknown; onPressCancelCall: () => unknown };

/** Asks for confirmation when the user cancels a call whose driver is on the way. Stays open until `visible` is false. */
export function CancelCallAfterDispatchModal({ visible, onClose, onPressCancelCall }: Props) {
  const { adjustScale, gray500 } = useResponsiveStyle();
  return (
    <KVBaseModal
      visible={visible}
      title={'기사님이 출발지로 가고있어요\n그래도 호출을 취소하시겠어요?'}
      cancelTitle="닫기"
      onCancelPress={onClose}
      confirmTitle="호출 취소하기"
      isIrreversible
      onConfirmPress={onPressCancelCall}
    >
      <View style={{ marginTop: adjustScale(16) }}>
        <KVText b4 color={gray500} textAlign="center">
          기사님이 배정된 후 호출 취소는
        </KVText>
        <CustomerCenterLink size="b4" suffix="로 문의해 주세요." />
      </View>
    </KVBaseModal>
  );
}
