import { bringCar, bringPerson } from '../bring';
import type { World } from '../world';

export function insurancePeople(world: World) {
  const { id } = bringPerson(world, 'jiwon', '차는 있는데 전화번호와 생년월일이 없음', { accountNm: '백지원' });
  bringCar(world, id, { vehicleNumber: '31무5527' });
}
