import { ScrollView, View } from 'react-native';
import { useOpenedCar } from '@/api/queries/myCars';
import { usePendingInput } from '@/api/useWrite';
import type { ScreenProps } from '@/core/navigation';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { KVButton } from '@/design-system/KVButton';
import { KVDivider } from '@/design-system/KVDivider';
import { KVIcon } from '@/design-system/KVIcon';
import { KVSwitchButton } from '@/design-system/KVSwitchButton';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { Toast } from '@/design-system/Toast';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { connectedSettingWrite, useConnected } from '@/features/car-manage/shared';
import { useMyCar } from '../cars/useMyCar';

const createStyles = ({ adjustScale, basePadding }: StyleValues) => {
  const row = { paddingHorizontal: basePadding, paddingVertical: adjustScale(20) };
  return {
    band: { ...row, paddingVertical: adjustScale(16) },
    row,
    line: { marginHorizontal: basePadding },
    note: { paddingHorizontal: basePadding, paddingBottom: adjustScale(20) },
  };
};

/** Settings of a car's link with its maker's service, and the way to end the link. */
export default function GNBMyCarConnectedSettingScreen({ navigation, route }: ScreenProps<'GNBMyCarConnectedSetting'>) {
  const { selectedCar } = route.params;
  const { vehicleId } = selectedCar;
  const link = useOpenedCar(useMyCar().myCarList, selectedCar)?.vehicleConnected;
  const { updateConnectedSetting, releaseConnected } = useConnected();
  const { styles, green50, green500, gray500, gray700 } = useResponsiveStyle(createStyles);
  // While a new setting is being sent, the switch already shows it. The input given here only names the setting.
  const pendingSetting = usePendingInput(connectedSettingWrite, { vehicleId, settingCategory: 'auto_input', agree: 1 });
  const isMileageShown = pendingSetting ? pendingSetting.agree === 1 : !!link?.mileageAutoInput;
  const releaseDialog = useBottomSheet();

  const toggleSettings = () => {
    void updateConnectedSetting({ vehicleId, settingCategory: 'auto_input', agree: isMileageShown ? 0 : 1 });
  };
  const onReleasePress = () =>
    releaseConnected(
      { vehicleId },
      {
        onSuccess: () => {
          releaseDialog.closeSheet();
          Toast.info('manage', { text: '커넥티드 서비스 연동을 해지했어요!' });
          navigation.goBack();
        },
      },
    );

  return (
    <SubScreenView>
      <ScrollView>
        <RowView gap={8} justifyContent="flex-start" style={[styles.band, { backgroundColor: green50 }]}>
          <KVIcon icon="icon-connected-car-32" size={24} />
          <KVText b4 weight="600">
            커넥티드 서비스
          </KVText>
        </RowView>
        <RowView style={styles.row}>
          <KVText b4 weight="600">
            연동 데이터
          </KVText>
          <KVText b4 color={green500}>
            {/* From the car as it was when the screen opened: the name stays while the link is being ended. */}
            {selectedCar.vehicleConnected?.carSellName}
          </KVText>
        </RowView>
        <KVDivider size={1} containerStyle={styles.line} />
        <KVSwitchButton
          title="누적 주행거리 표시"
          onOff={isMileageShown}
          onToggle={toggleSettings}
          containerStyle={styles.row}
        />
        <View style={styles.note}>
          <KVText dt1 color={gray500}>
            주행, 주유, 정비 정보를 기록할 때 필요한 최신 누적 주행거리를 확인할 수 있어요 (마지막 시동 종료 기준)
          </KVText>
        </View>
      </ScrollView>
      <KVButton text="연동 해지하기" color={gray700} onPress={releaseDialog.openSheet} />
      <KVBaseModal
        visible={releaseDialog.isVisible}
        title={'커넥티드 서비스 연동을\n정말 해지하시나요?'}
        desc={'연동을 해지하시면 더 이상의 차량 정보를\n가져올 수 없어요'}
        cancelTitle="취소"
        confirmTitle="해지하기"
        confirmButtonColor={gray700}
        onCancelPress={releaseDialog.closeSheet}
        onConfirmPress={onReleasePress}
      />
    </SubScreenView>
  );
}
