import { useRef } from 'react';
import { View } from 'react-native';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { type PeriodOption, periodOptions } from './periods';

type Props = {
  isVisible: boolean;
  /** The sheet has slid out: hide it. */
  onClose: () => void;
  onPressItem: (option: PeriodOption) => void;
  selected: PeriodOption;
};

const sheet = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    rows: { paddingVertical: adjustScale(12) },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: adjustScale(56),
      paddingHorizontal: basePadding,
    },
  } as const;
};

/** The choice of a period that ends today. */
export function PeriodBottomSheet({ isVisible, onClose, onPressItem, selected }: Props) {
  const { styles } = useResponsiveStyle(sheet);
  const { green50 } = useKVTheme();
  const box = useRef<BottomSheetHandle>(null);
  return (
    <KVBottomSheet ref={box} visible={isVisible} type="accordion" canCloseBackdropPress onClose={onClose}>
      <View accessibilityRole="radiogroup" style={styles.rows}>
        {periodOptions().map((option) => {
          const isSelected = option.title === selected.title;
          return (
            <KVPressable
              key={option.title}
              accessibilityRole="radio"
              aria-checked={isSelected}
              onPress={() => {
                onPressItem(option);
                box.current?.close();
              }}
              style={[styles.row, isSelected && { backgroundColor: green50 }]}
            >
              <KVText b3>{option.content}</KVText>
              {isSelected && <KVIcon icon="icon-check-green-24" />}
            </KVPressable>
          );
        })}
      </View>
    </KVBottomSheet>
  );
}
