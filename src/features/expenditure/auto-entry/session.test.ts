import { appStorage } from '@/core/appStorage';
import { worldOf } from '../../../../backend/runningWorlds';
import { world } from '../../../../test/world';
import { notificationAutoWriteTask } from './start';

/** A car without expenses. */
const CAR = 2002;

test('without any screen, a payment is recorded only while a session is stored', async () => {
  const receive = () =>
    notificationAutoWriteTask({
      app: 'com.card.example',
      text: '신한카드 승인 62,000원 가온주유소',
      time: Date.now(),
    });
  for (const car of worldOf('localhost').myCar.cars) car.isMainCar = car.vehicleId === CAR;
  await appStorage.setLocalStorageItem('isNotificationAutoWriteON', true);
  await appStorage.setLocalStorageItem('mainCarVehicleId', String(CAR));
  await receive();
  expect(await world.calls()).toEqual([]);
  await appStorage.setLocalStorageItem('accessToken', 'token-1001');
  await receive();
  const entries = worldOf('localhost').expenditure.entries.filter(({ vehicleId }) => vehicleId === CAR);
  expect(entries).toMatchObject([{ amount: 62_000, isAutoRegister: true }]);
});
