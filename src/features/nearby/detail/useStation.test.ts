import { renderHook, waitFor } from '@testing-library/react-native';
import type { CarServiceShop } from '@/api/rest/nearby.types';
import { withQueryClient } from '../../../../test/withQueryClient';
import { world } from '../../../../test/world';
import { useUpToDatePlace } from './useStation';

test('a hydrogen station shows its present price, and keeps the stored numbers where the server sends none', async () => {
  await world.signIn();
  const curHydroInfo = { prfect_elctc_posbl_alge: 2, wait_vhcle_alge: 1 };
  const storedStation = { car_service_shop_id: 9, price: 8800, curHydroInfo } as CarServiceShop;
  const liveStation = { car_service_shop_id: 9, latitude: 37.5, longitude: 127, price: 9900, curHydroInfo: null };
  await world.next({ path: '/api/driver/car-service-shops/filter', body: { data: [liveStation] } });
  const { result } = renderHook(() => useUpToDatePlace('수소차', storedStation), withQueryClient);
  await waitFor(() => expect(result.current).toMatchObject({ ...storedStation, price: 9900 }));
});
