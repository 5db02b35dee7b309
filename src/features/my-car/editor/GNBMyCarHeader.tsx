import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { Spinner } from '@/design-system/Spinner';
import { useKVTheme } from '@/design-system/theme';
import { touchRoom } from '@/design-system/touchRoom';
import { useKVStyles } from '@/design-system/useResponsiveStyle';

type Props = {
  myCarPlateNumber: string;
  /** There is something to save. */
  active: boolean;
  isSaving: boolean;
  onBackButtonPress: () => void;
  onSaveButtonPress: () => unknown;
};

export function GNBMyCarHeader(props: Props) {
  const { myCarPlateNumber, active, isSaving, onBackButtonPress, onSaveButtonPress } = props;
  const { top } = useSafeAreaInsets();
  const { white, gray400 } = useKVTheme();
  const { navigationHeaderHeight, basePadding } = useKVStyles();
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        marginTop: top,
        height: navigationHeaderHeight,
        paddingHorizontal: basePadding,
      }}
    >
      <KVIconButton icon="icon-arrow-left-24" color={white} label="뒤로 가기" onPress={onBackButtonPress} />
      <KVText hs weight="600" color={white} accessibilityRole="header">
        {myCarPlateNumber}
      </KVText>
      <KVPressable
        accessibilityLabel="저장"
        aria-busy={isSaving}
        disabled={!active || isSaving}
        hitSlop={touchRoom(24, 30)}
        onPress={onSaveButtonPress}
      >
        {isSaving ? (
          <Spinner />
        ) : (
          <KVText b4 weight="600" color={active ? white : gray400}>
            저장
          </KVText>
        )}
      </KVPressable>
    </View>
  );
}
