import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { IS_SIGN_UP_PROCESS, state } from '@/core/atoms';
import { BACKGROUND_GRADIENT_COLOR } from '@/core/constants/layout';
import { openRoutes, returnTo, type ScreenProps } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { useSetStatusBar } from '@/design-system/ui-kit/useSetStatusBar';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useResultExit } from '@/design-system/useResultExit';
import { carNameOf } from '../cars/carDisplay';
import { DrivingLogGuideModal } from '../guide/DrivingLogGuideModal';
import { CarRegistInfoPanel } from './CarRegistInfoPanel';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    content: { alignItems: 'center', padding: basePadding, gap: adjustScale(24) },
    names: { alignItems: 'center', gap: adjustScale(4) },
    panel: { alignSelf: 'stretch' },
  }) as const;

/** The panel's values cannot be edited here. */
const ignorePress = () => {};

/** The car that was just registered, and the way to its first reading. */
export default function CarRegistCompleteScreen({ navigation, route }: ScreenProps<'CarRegistComplete'>) {
  const { styles, adjustScale, white, white70 } = useResponsiveStyle(createStyles);
  const { registedCar: car } = route.params;
  const { top, bottom } = useSafeAreaInsets();
  const { sendEvent } = useAnalytics();
  useSetStatusBar('light-content');

  const start = () => {
    sendEvent('MY_CAR_MANAGE_START_CLICK', {
      mixpanel: {
        eventParams: {
          car_id: car.vehicleId,
          car_number: car.vehicleNumber ?? '',
          car_owner: car.owner,
          car_brand: car.makerName,
        },
      },
    });
    // The sign-up ends here, without its last step.
    state.set(IS_SIGN_UP_PROCESS, false);
    returnTo('MainBottomTab', { screen: 'CarManageTab' });
    DrivingLogGuideModal.open(car);
  };
  // Who has registered the car to link it with its maker finds that below, in place of the form.
  const [isAboveForm] = useState(() => openRoutes().at(-2)?.name !== 'GNBMyCarConnected');
  useResultExit(navigation, start, isAboveForm);
  return (
    <LinearGradient colors={BACKGROUND_GRADIENT_COLOR} style={{ flex: 1, paddingTop: top, paddingBottom: bottom }}>
      <ScrollView contentContainerStyle={styles.content}>
        <KVText b3 weight="600" color={white}>
          {car.vehicleNumber}
        </KVText>
        <KVImage
          uri={car.vehicleImagePath ?? undefined}
          img="car-regist-placeholder"
          width={adjustScale(300)}
          aspectRatio={5 / 3}
        />
        <View style={styles.names}>
          <KVText b1 weight="700" color={white} textAlign="center" accessibilityRole="header">
            {carNameOf(car)}
          </KVText>
          <KVText b4 color={white70} textAlign="center">
            {car.gradeName}
          </KVText>
        </View>
        <View style={styles.panel}>
          <CarRegistInfoPanel car={car} onManualPress={ignorePress} />
        </View>
      </ScrollView>
      <KVButton text="내 차 관리 시작하기" onPress={start} />
    </LinearGradient>
  );
}
