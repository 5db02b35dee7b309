import { addCar, addPerson } from '../addPerson';
import type { World } from '../world';

export function insurancePeople(world: World) {
  const { id } = addPerson(world, 'jiwon', '차는 있는데 전화번호와 생년월일이 없음', { accountNm: '백지원' });
  addCar(world, id, { vehicleNumber: '31무5527' });

  const sora = addPerson(world, 'sora', '현대해상에 가입했는데 전화번호가 없음. 둘째 차는 차량번호가 없음', {
    accountNm: '임소라',
    birthday: '1990-03-17',
  });
  const policy = world.insurance.policies.find(({ subscriber }) => subscriber === sora.profile.accountNm);
  addCar(world, sora.id, { vehicleNumber: '54더7730', insuranceCompanyId: 1, insuranceJoinDate: policy?.start });
  addCar(world, sora.id, { vehicleNumber: '' });
}
