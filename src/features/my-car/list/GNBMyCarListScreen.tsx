import { useState } from 'react';
import { FlatList } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import type { MyCar } from '@/api/rest/driver.types';
import { usePendingInput } from '@/api/useWrite';
import { push } from '@/core/navigation';
import { KVActionSheet } from '@/design-system/KVActionSheet';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { KVButton } from '@/design-system/KVButton';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVTheme } from '@/design-system/theme';
import { isShownAsMain } from '../cars/carDisplay';
import { mainCarChoice } from '../cars/carWrites';
import { useCarWrites } from '../cars/useCarWrites';
import { useMyCar } from '../cars/useMyCar';
import { GNBCarListEmpty } from './GNBCarListEmpty';
import { GNBCarListItem } from './GNBCarListItem';
import { GNBRemoveCarModal } from './GNBRemoveCarModal';

/** The user's cars, the main one first, each with a menu. */
export default function GNBMyCarListScreen() {
  const { myCarList, isMyCarListError, getMyCarList } = useMyCar();
  const { chooseMainCar, removeMyCar } = useCarWrites();
  const newMainCarId = usePendingInput(mainCarChoice);
  const { sendEvent } = useAnalytics();
  const { error } = useKVTheme();
  const [selectedCar, setSelectedCar] = useState<MyCar>();
  const [open, setOpen] = useState<'menu' | 'removal'>();

  const menu = [
    ...(selectedCar && isShownAsMain(selectedCar, newMainCarId)
      ? []
      : [{ id: 'selectMainCar', name: '대표 차량으로 지정하기' }]),
    { id: 'modifyCarInfo', name: '정보 수정하기' },
    { id: 'removeCar', name: '삭제', color: error },
  ];
  const runMenuAction = (id: string) => {
    if (!selectedCar) return;
    setOpen(id === 'removeCar' ? 'removal' : undefined);
    if (id === 'selectMainCar') void chooseMainCar(selectedCar.vehicleId);
    if (id === 'modifyCarInfo') push('GNBMyCarInfo', { selectedCar });
  };

  return (
    <SubScreenView>
      <QueryView
        query={{ data: myCarList, isLoadingError: isMyCarListError, refetch: getMyCarList }}
        errorSubject="내 차 목록을"
      >
        {(cars) => (
          <FlatList
            data={cars}
            bounces={cars.length > 0}
            contentContainerStyle={cars.length === 0 && { flexGrow: 1 }}
            keyExtractor={({ vehicleId }) => String(vehicleId)}
            ListEmptyComponent={GNBCarListEmpty}
            renderItem={({ item }) => (
              <GNBCarListItem
                carItem={item}
                onPress={(car) => {
                  setSelectedCar(car);
                  setOpen('menu');
                }}
              />
            )}
          />
        )}
      </QueryView>
      <KVButton
        text="차량 추가하기"
        onPress={() => {
          sendEvent('MY_CAR_LIST_ADD_BUTTON_CLICK');
          push('CarRegistPlateInput');
        }}
      />
      <KVActionSheet
        label="차량 메뉴"
        visible={open === 'menu'}
        menuList={menu}
        canCloseBackdropPress
        onClose={() => setOpen(undefined)}
        onPress={runMenuAction}
      />
      {selectedCar && (
        <KVBaseModal
          visible={open === 'removal'}
          title="등록한 내 차를 삭제할까요?"
          desc="지금까지 관리했던 내용도 함께 삭제됩니다."
          cancelTitle="취소하기"
          confirmTitle="삭제하기"
          isIrreversible
          onCancelPress={() => setOpen(undefined)}
          onConfirmPress={() => {
            setOpen(undefined);
            void removeMyCar(selectedCar.vehicleId);
          }}
        >
          {/* Only the dialog's content: the car's picture and name. */}
          <GNBRemoveCarModal selectedCar={selectedCar} />
        </KVBaseModal>
      )}
    </SubScreenView>
  );
}
