import { addCar, addPerson } from '../addPerson';
import { now, type World } from '../world';
import { createReadings } from './seed';

export function carManagePeople(world: World) {
  const { id } = addPerson(world, 'daon', '주행 기록이 2,000개 쌓임', { accountNm: '정다온' });
  const { vehicleId } = addCar(world, id, { vehicleNumber: '71바2580', nickname: '영업용' });
  const log = { vehicleId, firstId: 50_001, count: 2000, daysBetween: 0.6, lastMileage: 41_032 };
  world.carManage.readings.push(...createReadings(now(world), log));
}
