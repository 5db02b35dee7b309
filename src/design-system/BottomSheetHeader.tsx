import type { ReactNode } from 'react';
import { View } from 'react-native';
import { KVIconButton } from './KVIconButton';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

export type BottomSheetHeaderProps = {
  headerTitle?: string;
  /** The close button stands at the left, for a header with another button at the right. */
  hasHeaderLeftCloseButton?: boolean;
  hasRightOtherButton?: boolean;
  rightOtherButton?: ReactNode;
  rightOtherButtonPress?: () => unknown;
  onClose: () => void;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) => {
  const corner = { position: 'absolute', top: basePadding } as const;
  return {
    header: { height: adjustScale(64), justifyContent: 'center', paddingHorizontal: basePadding + adjustScale(32) },
    left: { ...corner, left: basePadding },
    right: { ...corner, right: basePadding },
  } as const;
};

export function BottomSheetHeader(props: BottomSheetHeaderProps) {
  const { headerTitle, hasHeaderLeftCloseButton, hasRightOtherButton, rightOtherButton, onClose } = props;
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.header}>
      <KVText hs weight="600" textAlign="center" numberOfLines={1} accessibilityRole="header">
        {headerTitle}
      </KVText>
      <View style={hasHeaderLeftCloseButton ? styles.left : styles.right}>
        <KVIconButton icon="icon-close-24" label="닫기" onPress={onClose} />
      </View>
      {hasRightOtherButton && rightOtherButton && (
        <KVPressable onPress={props.rightOtherButtonPress} style={styles.right}>
          {rightOtherButton}
        </KVPressable>
      )}
    </View>
  );
}
