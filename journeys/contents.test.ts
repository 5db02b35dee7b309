import { expect, needs, tapTwice, test } from './test';

const LIST = '/api/newcar/v1/contents/list2';

test('the user finds a film by its subject and popularity, plays it, and gets back to the tabs with one tap', async ({
  page,
  world,
  context,
}) => {
  needs('a browser', 'films play in web pages');
  // The seven lists of the page fail at first, and one of them fails again. The app goes on trying by itself.
  await world.next({ path: LIST, status: 500, times: 8 });
  await world.enter({ to: 'contents' });
  await expect(page.getByText('회원님을 위한 추천')).toBeVisible();
  const moreButton = page.getByRole('button', { name: '카브린 TV 더보기' });
  await moreButton.scrollIntoViewIfNeeded();
  await moreButton.tap();
  await expect(page.getByRole('tab', { name: '카브린 TV', selected: true })).toBeVisible();

  await page.getByRole('radio', { name: '시승 일기', exact: true }).tap();
  await page.getByRole('button', { name: '최신순' }).tap();
  await page.getByRole('button', { name: '인기순' }).tap();
  // A film's row ends with its subject, which is also the text of the button above.
  const firstFilm = page.getByRole('button', { name: /. 시승 일기$/ }).first();
  await expect(firstFilm).toHaveText(/^가족 넷이 타 본 대형 SUV/);
  // The radio tab, which lies between the two tabs, has not been drawn.
  await expect(page.getByText('귀로 듣는 재미, 카브린 Radio')).toHaveCount(0);
  const listCalls = (await world.calls()).filter(
    ({ path, query }) => path === LIST && query.category_id && query.page_no === '1',
  );
  expect(listCalls.map(({ query }) => [query.sorting_type, query.category_id])).toEqual([
    ['recent', '4'],
    ['best', '4'],
  ]);

  await firstFilm.tap();
  const player = page.frameLocator('iframe').frameLocator('iframe');
  await player.getByRole('button', { name: '재생' }).tap();
  await expect(player.getByRole('button', { name: '멈춤' })).toBeVisible();
  const tab = context.waitForEvent('page');
  await player.getByRole('link', { name: '영상 페이지에서 보기' }).tap();
  await (await tab).close();
  await expect(player.getByRole('button', { name: '멈춤' })).toBeVisible();
  await page.getByRole('button', { name: '닫기' }).tap();
  await expect(page.getByRole('tab', { name: '신차구매' })).toBeVisible();
});

test('the second tap of a double tap on "더보기" opens no film of the list that has come there', async ({
  page,
  world,
}) => {
  await world.enter({ to: 'contents' });
  const filmTab = page.getByRole('tab', { name: '카브린 TV' });
  const film = page.getByRole('button', { name: /^하이브리드와 가솔린/ });
  await filmTab.tap();
  await expect(film).toBeInViewport();
  await page.getByRole('tab', { name: '전체' }).tap();
  const moreButton = page.getByRole('button', { name: '카브린 TV 더보기' });
  await moreButton.scrollIntoViewIfNeeded();
  await tapTwice(page, '카브린 TV 더보기', () => expect(film).toBeInViewport({ ratio: 1 }));
  await expect(filmTab).toBeVisible();
});

test('another order or subject of films starts at the top, also if it has been loaded before', async ({
  page,
  world,
}) => {
  await world.enter({ to: 'contents' });
  await page.getByRole('tab', { name: '카브린 TV' }).tap();
  const title = page.getByText('자동차 큐레이션 채널, 카브린 TV');
  const scrollDown = async () => {
    await page
      .getByRole('button', { name: /. 시승 일기$/ })
      .last()
      .scrollIntoViewIfNeeded();
    await expect(title).not.toBeInViewport();
  };
  await expect(title).toBeInViewport();
  await scrollDown();
  await page.getByRole('button', { name: '최신순' }).tap();
  await page.getByRole('button', { name: '인기순' }).tap();
  await expect(title).toBeInViewport();
  await page.getByRole('radio', { name: '시승 일기', exact: true }).tap();
  await scrollDown();
  await page.getByRole('radio', { name: '전체', exact: true }).tap();
  await expect(title).toBeInViewport();
});

test('an article shows its whole text, with a link to a service while the user reads @main-road', async ({
  page,
  world,
}) => {
  needs('a browser', 'articles are web pages');
  await world.open('ContentsDetailHtml', { id: 139 });
  const lastParagraph = page.frameLocator('iframe').getByText(/다음 교체 시기를 미리 알려 드려요/);
  const serviceLink = page.getByRole('button', { name: '가까운 정비소에서 점검받기' });
  await expect(serviceLink).toBeHidden();
  await page.frameLocator('iframe').getByText('한쪽만 닳았다면').scrollIntoViewIfNeeded();
  await expect(serviceLink).toBeInViewport();
  await lastParagraph.scrollIntoViewIfNeeded();
  await expect(lastParagraph).toBeInViewport();
  await page
    .frameLocator('iframe')
    .getByRole('link', { name: /겨울철 타이어 점검/ })
    .tap();
  await expect(
    page
      .frameLocator('iframe')
      .last()
      .getByRole('heading', { name: /타이어/ })
      .first(),
  ).toBeVisible();
  await page.getByRole('button', { name: '뒤로 가기' }).last().tap();
  await expect(lastParagraph).toBeInViewport();
});

test('dots turn the cards of a picture story', async ({ page, world }) => {
  needs('a browser', 'a dot turns the carousel');
  await world.enter({ to: 'contents/sliding/136' });
  await page.getByRole('button', { name: '7장 중 6번째 보기' }).tap();
  await expect(page.getByRole('img', { name: '7장 중 6번째 사진' })).toBeInViewport({ ratio: 0.9 });
});
