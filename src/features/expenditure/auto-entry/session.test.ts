import { appStorage } from '@/core/appStorage';
import { worldOf } from '../../../../backend/runningWorlds';
import { world } from '../../../../test/world';
import { notificationAutoWriteTask } from './start';

test('without any screen a payment is recorded with the stored session; signed out, nothing is sent', async () => {
  const receive = () =>
    notificationAutoWriteTask({
      app: 'com.card.example',
      text: '신한카드 승인 62,000원 가온주유소',
      time: Date.now(),
    });
  await appStorage.setLocalStorageItem('isNotificationAutoWriteON', true);
  await appStorage.setLocalStorageItem('mainCarVehicleId', '2002');
  await receive();
  expect(await world.calls()).toEqual([]);
  await appStorage.setLocalStorageItem('accessToken', 'token-1001');
  await receive();
  const entries = worldOf('localhost').expenditure.entries.filter(({ vehicleId }) => vehicleId === 2002);
  expect(entries).toMatchObject([{ amount: 62_000, isAutoRegister: true }]);
});
