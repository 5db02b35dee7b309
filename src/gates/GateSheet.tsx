import { useRef } from 'react';
import { View } from 'react-native';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVButton } from '@/design-system/KVButton';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type CloseReason = 'button' | 'dismissal';

type Props = {
  title: string;
  description: string;
  buttonText: string;
  onButtonPress?: () => void;
  /** Called when the sheet has slid out. */
  onClose: (reason: CloseReason) => void;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    texts: { alignItems: 'center', paddingVertical: adjustScale(28), gap: adjustScale(8) },
    button: {
      marginHorizontal: basePadding,
      marginTop: adjustScale(16),
      borderRadius: adjustScale(8),
      overflow: 'hidden',
    },
  }) as const;

/** Tells the user what is needed first, a sign-in or a car, with a button that leads there. */
export function GateSheet({ title, description, buttonText, onButtonPress, onClose }: Props) {
  const { styles, gray400 } = useResponsiveStyle(createStyles);
  const bottomSheet = useRef<BottomSheetHandle>(null);
  const closeReason = useRef<CloseReason>('dismissal');
  return (
    <KVBottomSheet
      ref={bottomSheet}
      label={title}
      visible
      type="accordion"
      canCloseBackdropPress
      onClose={() => onClose(closeReason.current)}
    >
      <View style={styles.texts}>
        <KVText b2 weight="700" textAlign="center">
          {title}
        </KVText>
        <KVText b5 color={gray400} textAlign="center">
          {description}
        </KVText>
      </View>
      <KVButton
        text={buttonText}
        size="padding-width"
        containerStyle={styles.button}
        onPress={() => {
          closeReason.current = 'button';
          onButtonPress?.();
          bottomSheet.current?.close();
        }}
      />
    </KVBottomSheet>
  );
}
