import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderTextButton } from '@/design-system/HeaderTextButton';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  myCarPlateNumber: string;
  /** Whether there are changes to save. */
  active: boolean;
  /** Changes are being saved. */
  isBusy: boolean;
  onBackButtonPress: () => void;
  onSaveButtonPress: () => unknown;
};

export function GNBMyCarHeader(props: Props) {
  const { myCarPlateNumber, active, isBusy, onBackButtonPress, onSaveButtonPress } = props;
  const { top } = useSafeAreaInsets();
  const { white, gray400, navigationHeaderHeight, basePadding } = useResponsiveStyle();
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
      <HeaderTextButton
        isMain
        text="저장"
        color={active ? white : gray400}
        disabled={!active}
        isBusy={isBusy}
        onPress={onSaveButtonPress}
      />
    </View>
  );
}
