import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { SheetWindow } from './overlay/SheetWindow';
import { type SheetHandle, type SheetOptions, useSheet } from './overlay/useSheet';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

const DURATION = 200;
/** Points that the sheet slides, whatever its height. */
const DISTANCE = 500;

export type ActionSheetHandle = SheetHandle;
type KVActionSheetProps = Omit<SheetOptions, 'onOpened'> & {
  menuList: readonly { id: string; name: string; color?: string; isIrreversible?: boolean }[];
  /** The sheet's name for screen readers: Android says it when the sheet opens. */
  label: string;
  canCloseBackdropPress?: boolean;
  /** Called with the id of the chosen entry. The owner hides the sheet. */
  onPress: (id: string) => unknown;
};

const createStyles = ({ adjustScale, basePadding, white, gray50 }: StyleValues) =>
  ({
    boxes: { marginHorizontal: basePadding, gap: adjustScale(12) },
    menu: { borderRadius: adjustScale(8), overflow: 'hidden', backgroundColor: white },
    row: { paddingVertical: adjustScale(18), alignItems: 'center' },
    cancel: {
      paddingVertical: adjustScale(14),
      alignItems: 'center',
      borderRadius: adjustScale(8),
      marginBottom: adjustScale(44),
      backgroundColor: gray50,
    },
  }) as const;

/** A menu of actions, with "취소" below it. */
export function KVActionSheet({ menuList, onPress, label, canCloseBackdropPress, ...options }: KVActionSheetProps) {
  const { styles, adjustScale, gray100, gray700 } = useResponsiveStyle(createStyles);
  const { bottom } = useSafeAreaInsets();
  // Android's bar with three buttons is higher than a home bar.
  const marginBottom = Math.max(styles.cancel.marginBottom, bottom + adjustScale(8));
  const sheet = useSheet({ ...options, duration: DURATION });
  if (!options.visible) return null;
  return (
    <SheetWindow
      sheet={sheet}
      distance={DISTANCE}
      label={label}
      canCloseBackdropPress={canCloseBackdropPress}
      hasCloseButton
    >
      <View style={styles.boxes}>
        <View style={styles.menu}>
          {menuList.map(({ id, name, color, isIrreversible }, index) => (
            <KVPressable
              key={id}
              isIrreversible={isIrreversible}
              onPress={() => onPress(id)}
              style={[styles.row, index > 0 && { borderTopWidth: 1, borderTopColor: gray100 }]}
            >
              <KVText textAlign="center" color={color}>
                {name}
              </KVText>
            </KVPressable>
          ))}
        </View>
        <KVPressable onPress={sheet.close} style={[styles.cancel, { marginBottom }]}>
          <KVText b3 weight="400" color={gray700}>
            취소
          </KVText>
        </KVPressable>
      </View>
    </SheetWindow>
  );
}
