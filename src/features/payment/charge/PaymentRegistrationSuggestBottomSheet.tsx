import { useRef } from 'react';
import { View } from 'react-native';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { Button } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  visible: boolean;
  /** Called when the sheet has slid out: the caller then sets `visible` to false. */
  onClose: () => void;
  onPressRegisterPayment: () => unknown;
  description: string;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    content: { alignItems: 'center', paddingTop: adjustScale(32), paddingHorizontal: basePadding },
    description: { marginTop: adjustScale(8) },
    picture: { marginVertical: adjustScale(24) },
    button: { alignSelf: 'stretch' },
    later: { marginTop: adjustScale(16) },
  }) as const;

/** Invites a user without a card to register one before it is needed. */
export function PaymentRegistrationSuggestBottomSheet(props: Props) {
  const { visible, onClose, onPressRegisterPayment, description } = props;
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  const sheet = useRef<BottomSheetHandle>(null);
  const close = () => sheet.current?.close();
  return (
    <KVBottomSheet
      ref={sheet}
      label="결제 수단 등록"
      visible={visible}
      type="base"
      canCloseBackdropPress
      onClose={onClose}
    >
      <View style={styles.content}>
        <KVText b2 weight="700" textAlign="center">
          등록된 결제 수단이 없어요
        </KVText>
        <KVText b4 color={gray500} textAlign="center" containerStyle={styles.description}>
          {description}
        </KVText>
        <KVIcon icon="icon-payment-80" size={80} containerStyle={styles.picture} />
        <Button
          text="결제 수단 등록하기"
          onPress={() => {
            onPressRegisterPayment();
            close();
          }}
          containerStyle={styles.button}
        />
        <KVPressable onPress={close} style={styles.later}>
          <KVText b4 color={gray500}>
            일단 둘러볼게요
          </KVText>
        </KVPressable>
      </View>
    </KVBottomSheet>
  );
}
