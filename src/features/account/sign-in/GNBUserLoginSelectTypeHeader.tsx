import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KVIconButton } from '@/design-system/KVIconButton';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = { navigation: { goBack: () => void }; onSendEventPress?: () => void };

/** A header with a back button only. */
export function GNBUserLoginSelectTypeHeader({ navigation, onSendEventPress }: Props) {
  const { top } = useSafeAreaInsets();
  const { white, navigationHeaderHeight, basePadding } = useResponsiveStyle();
  return (
    <View style={{ paddingTop: top, backgroundColor: white }}>
      <View
        style={{
          height: navigationHeaderHeight,
          justifyContent: 'center',
          alignItems: 'flex-start',
          left: basePadding,
        }}
      >
        <KVIconButton
          icon="icon-arrow-left-24"
          label="뒤로 가기"
          onPress={() => {
            onSendEventPress?.();
            navigation.goBack();
          }}
        />
      </View>
    </View>
  );
}
