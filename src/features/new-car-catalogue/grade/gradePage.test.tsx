import { act, fireEvent, screen } from '@testing-library/react-native';
import { forgetAccountData, queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import { navigator } from '@/core/navigation';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { newCarCatalogueScreens } from '../screens';

const open = createScreenOpener(newCarCatalogueScreens, { as: 'ara' });
const press = (name: string | RegExp) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));
const currentRoute = () => navigator.getCurrentRoute();
/** The paths and bodies of all calls with this method. */
const callsWith = async (method: string) =>
  (await world.calls()).filter((call) => call.method === method).map(({ path, body }) => [path, body]);

const BMW = { brandId: 67, modelId: 6701, gradeId: 670_101 };
const HYUNDAI = { brandId: 5, modelId: 506, gradeId: 50_601 };

test('a request opens once the brand, model and grade have loaded, with all of them chosen', async () => {
  await world.next({ path: '/api/main/cars/grades/:id', hang: true });
  await open('CarGradeDetail', BMW);
  await press('상담 신청');
  expect(currentRoute()?.name).toBe('CarGradeDetail');
  await act(() => world.release());
  await waitForQueries();
  expect(currentRoute()).toMatchObject({
    name: 'NewCarChoiceColor',
    params: {
      requestType: 'consulting',
      isDomestic: false,
      selectedBrand: { brand_id: 67, brand_name: 'BMW', is_domestic: false },
      selectedModel: { model_id: 6701, model_name: '3시리즈 (G20)', min_car_price: 56_800_000 },
      selectedGrade: { grade_id: 670_101, fuel_type: '휘발유', price: 56_800_000, year: 2026 },
      entryPoint: 'brandShowcase',
    },
  });
});

test('quotes cannot be compared when the car cannot be loaded', async () => {
  await world.next({ path: '/api/main/cars/grades/:id', status: 500, times: 99 });
  await open('CarGradeDetail', BMW);
  await waitForQueries();
  await press('견적 비교');
  await waitForQueries();
  expect(screen.getByText('오류가 발생했어요')).toBeTruthy();
  expect(currentRoute()?.name).toBe('CarGradeDetail');
});

test.each(['ara', undefined] as const)(
  'a car without an announced price cannot be requested, and nobody is asked to sign in for it (signed in: %s)',
  async (as) => {
    await open('CarGradeDetail', { brandId: 5, modelId: 509, gradeId: 50_903 }, { as });
    // The page knows the price only once the grade has loaded, a tap may come before.
    if (as) await world.next({ path: '/api/main/cars/grades/:id', hang: true });
    else await waitForQueries();
    await press('상담 신청');
    await act(() => world.release());
    await waitForQueries();
    expect(screen.getByText('해당 모델은 세부 모델 확인만 가능합니다.')).toBeTruthy();
    expect(screen.queryByText('서비스 이용을 위해 로그인해주세요')).toBeNull();
    expect(currentRoute()?.name).toBe('CarGradeDetail');
  },
);

test('the page of a domestic car does not offer to compare quotes', async () => {
  await open('CarGradeDetail', HYUNDAI);
  await waitForQueries();
  expect(screen.getByRole('button', { name: '상담 신청' })).toBeTruthy();
  expect(screen.queryByText('견적 비교')).toBeNull();
});

test('when the brand cannot be loaded, the rest of the page and its bookmark still work', async () => {
  await world.next({ path: '/api/main/cars/brands/:id', status: 404, times: 99 });
  await open('CarGradeDetail', BMW);
  await waitForQueries();
  expect(screen.getByText(/브랜드 정보를 불러오지 못했어요/)).toBeTruthy();
  expect(screen.getByText('견적 비교')).toBeTruthy();
  await press('북마크');
  await waitForQueries();
  expect(await callsWith('POST')).toEqual([['/api/main/bookmark-cars', { gradeId: 670_101 }]]);
});

test('a section waits for those above it', async () => {
  await world.next({ path: '/api/main/cars/grades/:id/default-options', hang: true });
  await open('CarGradeDetail', HYUNDAI);
  expect(await screen.findByText('주요 제원')).toBeTruthy();
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(screen.queryByText(/^(선택 옵션|추천 차량)$/)).toBeNull();
  await act(() => world.release());
  await waitForQueries();
  expect(screen.getAllByText(/^(선택 옵션|추천 차량)$/)).toHaveLength(2);
});

test.each([
  ['', '주요 제원'],
  ['/default-options', '기본 옵션'],
  ['/select-options', '선택 옵션'],
])('the sections below a failed one do not wait for its further tries (%s)', async (path, title) => {
  await world.next({ path: `/api/main/cars/grades/:id${path}`, status: 500 });
  await world.next({ path: `/api/main/cars/grades/:id${path}`, hang: true });
  await open('CarGradeDetail', HYUNDAI);
  expect(await screen.findByText('추천 차량')).toBeTruthy();
  const titles = /^(주요 제원|기본 옵션|선택 옵션)$/;
  expect(screen.getAllByText(titles)).toHaveLength(3);
  expect(screen.getByText(/불러오지 못했어요/)).toBeTruthy();
  await act(() => world.release());
  await waitForQueries();
  expect(screen.queryByText(/불러오지 못했어요/)).toBeNull();
  expect(screen.getByText(title)).toBeTruthy();
});

test('a car that is no longer offered says so, and cannot be requested', async () => {
  await open('CarGradeDetail', { ...BMW, gradeId: 670_199 });
  await waitForQueries();
  expect(screen.getByText('판매가 종료된 차량이에요')).toBeTruthy();
  expect(screen.queryByText('상담 신청')).toBeNull();
});

test('a second tap removes the bookmark also of a car whose record has no brand', async () => {
  await open('CarGradeDetail', { ...BMW, brandId: 0 });
  await waitForQueries();
  for (const method of ['POST', 'DELETE']) {
    await press('북마크');
    await waitForQueries();
    expect(await callsWith(method)).toHaveLength(1);
  }
});

test('a recommended car opens under its own brand, and shows the price of its card until it has loaded', async () => {
  await open('CarGradeDetail', BMW);
  await screen.findByText('추천 차량');
  await world.next({ path: '/api/main/cars/**', hang: true, times: 99 });
  await press(/^그랜저/);
  expect(currentRoute()?.params).toMatchObject({ brandId: 5, modelId: 503 });
  expect(screen.queryByText('320i M 스포츠')).toBeNull();
  expect(screen.getByText('4,710만원')).toBeTruthy();
});

test('two quick taps add one bookmark', async () => {
  await open('CarGradeDetail', BMW);
  await waitForQueries();
  await world.next({ path: '/api/main/bookmark-cars/status', hang: true });
  await press('북마크');
  await press('북마크');
  await act(() => world.release());
  await waitForQueries();
  expect(screen.getByRole('button', { name: '북마크', selected: true })).toBeTruthy();
  expect(await callsWith('POST')).toEqual([['/api/main/bookmark-cars', { gradeId: 670_101 }]]);
});

test('a sign-out removes the bookmark from the cache', async () => {
  await open('CarGradeDetail', BMW);
  await waitForQueries();
  const cachedBookmarks = () =>
    Object.values(queryKeyRegistry.bookmark).flatMap((name) => queryClient.getQueriesData({ queryKey: [name] }));
  expect(cachedBookmarks()).not.toEqual([]);
  act(() => forgetAccountData());
  expect(cachedBookmarks()).toEqual([]);
});
