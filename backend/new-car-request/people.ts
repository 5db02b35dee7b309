import { addPerson } from '../addPerson';
import type { World } from '../world';

export function newCarRequestPeople(world: World) {
  addPerson(world, 'haeun', '신차 상담을 받고 싶은데 전화번호가 없음', { accountNm: '정하은' });
}
