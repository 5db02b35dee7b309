import { addPerson } from '../addPerson';
import type { World } from '../world';
import { addBookmark } from './bookmarks';

/** One grade each of seven brands. The last one is bookmarked last, so it is listed first. */
const bookmarkedGrades = [50_701, 20_901, 670_201, 680_201, 40_201, 310_201, 1_460_201];

export function newCarCataloguePeople(world: World) {
  const { id: araId } = addPerson(world, 'ara', '북마크한 차 한 대', { accountNm: '윤아라', phone: '010-7788-1234' });
  addBookmark(world, araId, 670_201);
  const { id: sianId } = addPerson(world, 'sian', '북마크한 차 일곱 대', {
    accountNm: '문시안',
    phone: '010-3344-5678',
  });
  for (const gradeId of bookmarkedGrades) addBookmark(world, sianId, gradeId);
  addPerson(world, 'nameless', '이름 없는 계정', { accountNm: '', phone: '010-2233-9876' });
}
