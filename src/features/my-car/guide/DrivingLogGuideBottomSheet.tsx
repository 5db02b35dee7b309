import type { MyCar } from '@/api/rest/driver.types';
import { CONNECTED_CAR_LIST } from '@/core/constants/connectedCars';
import { push } from '@/core/navigation';
import { KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVButton } from '@/design-system/KVButton';
import { RowView } from '@/design-system/RowView';
import { SheetIntro } from '@/design-system/SheetIntro';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useMyCar } from '../cars/useMyCar';

const createStyles = ({ basePadding }: StyleValues) =>
  ({
    buttons: { paddingHorizontal: basePadding },
    button: { flex: 1 },
    frame: { borderWidth: 1 },
  }) as const;

type Props = {
  isVisible: boolean;
  /** The main car by default. */
  car?: MyCar;
  onClose: () => unknown;
};

export function DrivingLogGuideBottomSheet({ isVisible, car: requestedCar, onClose }: Props) {
  const { styles, green500, green600, white } = useResponsiveStyle(createStyles);
  const { mainCar } = useMyCar();
  const car = requestedCar ?? mainCar;
  const canBeLinked = String(car?.makerId ?? 0) in CONNECTED_CAR_LIST;
  const openDrivingLog = () => {
    if (!car?.vehicleId) return;
    onClose();
    push('DrivingLogWrite', { isEditable: false, vehicleId: car.vehicleId });
  };
  const openConnectedService = () => {
    if (!car) return;
    onClose();
    push('GNBMyCarConnected', { selectedCar: car });
  };
  return (
    <KVBottomSheet
      label="누적 주행거리 입력"
      visible={isVisible}
      type="accordion"
      canCloseBackdropPress
      onClose={onClose}
    >
      <SheetIntro
        title={'누적 주행거리를\n입력해보세요!'}
        text={'입력 시 엔진오일, 에어컨 필터 등의\n다양한 소모품 교환 주기를 자동으로 알려 드려요'}
        icon="icon-rent-48"
      />
      <RowView gap={8} style={styles.buttons}>
        <KVButton
          text="기록하기"
          size="padding-width"
          color={canBeLinked ? white : green500}
          textColor={canBeLinked ? green600 : white}
          buttonStyle={[styles.frame, { borderColor: canBeLinked ? green600 : green500 }]}
          containerStyle={styles.button}
          onPress={openDrivingLog}
        />
        {canBeLinked && (
          <KVButton
            text="커넥티드 연동"
            size="padding-width"
            buttonStyle={[styles.frame, { borderColor: green500 }]}
            containerStyle={styles.button}
            onPress={openConnectedService}
          />
        )}
      </RowView>
    </KVBottomSheet>
  );
}
