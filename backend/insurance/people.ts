import { addCar, addPerson } from '../addPerson';
import type { World } from '../world';

export function insurancePeople(world: World) {
  const { id } = addPerson(world, 'jiwon', '차는 있는데 전화번호와 생년월일이 없음', { accountNm: '백지원' });
  addCar(world, id, { vehicleNumber: '31무5527' });
}
