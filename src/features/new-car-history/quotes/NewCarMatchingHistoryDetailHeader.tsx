import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useKVTheme } from '@/design-system/theme';
import { touchRoom } from '@/design-system/touchRoom';

type Props = KVNavigationHeaderProps & {
  /** Empty: there is no button. */
  rightButtonText: string;
  onRightButtonPress: () => unknown;
};

export function NewCarMatchingHistoryDetailHeader({ rightButtonText, onRightButtonPress, ...header }: Props) {
  const { gray500 } = useKVTheme();
  return (
    <KVNavigationHeader
      {...header}
      rightComponent={
        !!rightButtonText && (
          <KVPressable hitSlop={touchRoom(24)} onPress={onRightButtonPress}>
            <KVText b5 color={gray500}>
              {rightButtonText}
            </KVText>
          </KVPressable>
        )
      }
    />
  );
}
