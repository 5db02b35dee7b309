import { expect, needs, test } from './test';

// These pages are pictures with a button. Only roles and names are read here, as a screen reader does.

test('who cannot see hears how the car is connected, and under which conditions', async ({ page, world }) => {
  needs('a browser', 'it compares the roles and names of the whole screen');
  await world.open('ConnectedEvent', undefined, { as: 'minjun' });
  await expect(page.locator('body')).toMatchAriaSnapshot(`
    - heading "현대차그룹 커넥티드 연동"
    - img /내 차와 카브린을 연결해 보세요\\. 현대, 기아, 제네시스 차량이면 가능해요/
    - img /주행거리 자동 기록/
    - img /1\\. 내 차를 대표 차량으로 등록하기\\. 2\\. 제조사 계정으로 로그인하기/
    - img /설정에서 해지할 수 있어요/
    - button "지금 커넥티드 연결하기"
    - img /공유받은 차량은 이용이 제한돼요/
  `);
});

test('who cannot see hears what a partner’s page on the server says', async ({ page, world }) => {
  needs('a browser', 'it compares the roles and names of the whole screen');
  await world.open('SponsoredServicesPromotion', { serviceId: 'WashService' }, { as: 'minjun' });
  await expect(page.locator('body')).toMatchAriaSnapshot(`
    - heading "방문세차"
    - img /주차된 그 자리에서 깨끗해지는 내 차/
    - img /이용 방법\\. 차량과 위치 입력하기/
    - img /비가 오면 어떻게 되나요\\? 원하는 날로 무료로 바꿔 드려요/
    - button "서비스 신청하기"
  `);
});
