import { addCar, addPerson } from '../addPerson';
import { now, type World } from '../world';
import { createExpenses } from './seed';

export function expenditurePeople(world: World) {
  const { id } = addPerson(world, 'haram', '지출 기록이 2,000개 쌓임', { accountNm: '문하람' });
  const { vehicleId } = addCar(world, id, { vehicleNumber: '83사4410' });
  world.expenditure.entries.push(...createExpenses(now(world), { vehicleId, firstId: 72_001, count: 2000 }));

  const automatic = addPerson(world, 'sejin', '전기차와 휘발유차, 결제 알림이 지출로 자동 기록됨', {
    accountNm: '윤세진',
  });
  automatic.setting.isPushExpenditureAuto = true;
  const electric = {
    makerName: '기아',
    modelName: 'EV6',
    gradeName: '롱레인지 에어',
    fuelType: 'ELECTRICITY',
  } as const;
  addCar(world, automatic.id, { vehicleNumber: '52오7318', ...electric });
  const petrol = { makerName: '쉐보레', modelName: '트레일블레이저', gradeName: '1.35 터보 RS' };
  addCar(world, automatic.id, { vehicleNumber: '07버2264', ...petrol });
}
