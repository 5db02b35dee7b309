import { useAnalytics } from '@/api/analytics/useAnalytics';
import { carQuery } from '@/api/queries/cars';
import { queryClient } from '@/api/queryClient';
import type { NewCarGrade } from '@/api/rest/newCar.types';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { push, type Routes } from '@/core/navigation';
import { openWhenReady } from '@/core/openWhenReady';
import { KVStyles } from '@/design-system/scaling';
import { Toast } from '@/design-system/Toast';
import { showNoPrice } from '@/features/new-car-request/shared';
import { withSignIn } from '@/gates/withSignIn';

type RequestType = 'consulting' | 'matching';

/** A request's names for the catalogue's fuels. All others become "하이브리드". */
const FUELS: Record<string, NewCarGrade['fuel_type']> = {
  가솔린: '휘발유',
  디젤: '경유',
  전기: '전기',
  '수소+전기': '전기',
  LPG: 'LPG',
  'LPG+가솔린': 'LPG',
};

/** A grade without a fuel counts as a petrol car. */
const fuelOf = (name?: string | null) => FUELS[name ?? '가솔린'] ?? '하이브리드';

const loadCar = ({ brandId, modelId, gradeId }: Routes['CarGradeDetail']) =>
  Promise.all([
    queryClient.ensureQueryData(carQuery.getBrandDetail({ id: brandId })),
    queryClient.ensureQueryData(carQuery.getModelDetail({ modelId })),
    queryClient.ensureQueryData(carQuery.getGradeDetail({ gradeId })),
  ]);

type Car = Awaited<ReturnType<typeof loadCar>>;

/** The car as route parameters of a request's steps. */
const carParams = ([brand, model, { grade }]: Car) => ({
  isDomestic: brand.isDomestic,
  selectedBrand: {
    brand_id: brand.id,
    brand_name: brand.name,
    brand_img_path: brand.imgPath,
    is_domestic: brand.isDomestic,
  },
  selectedModel: {
    model_id: model.id,
    model_name: model.name,
    model_img_path: model.imgPath,
    min_car_price: grade.price,
  },
  selectedGrade: {
    grade_id: grade.id,
    grade_name: grade.name,
    fuel_type: fuelOf(grade.fuelType),
    price: grade.price,
    year: grade.year,
  },
});

/** Messages stand above the page's buttons. */
const containerStyle = () => ({ marginBottom: KVStyles().adjustScale(76) });
const refuse = () => showNoPrice({ containerStyle });

/** Opens a request for a car at its colour step, once the brand, model and grade have loaded. */
export function useGradeRequest(car: Routes['CarGradeDetail']) {
  const { sendEvent } = useAnalytics();
  const openRequest = (requestType: RequestType) =>
    openWhenReady(async (isWanted) => {
      const loadedCar = await loadCar(car).catch(() => undefined);
      if (!isWanted()) return;
      if (!loadedCar) return dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
      const [{ isDomestic }, , { grade }] = loadedCar;
      if (!grade.price) return refuse();
      // The page hides the button as soon as the brand has loaded.
      if (requestType === 'matching' && isDomestic) {
        return Toast.info('manage', { text: '견적 비교는 수입차만 할 수 있어요.', hasIcon: false, containerStyle });
      }
      push('NewCarChoiceColor', {
        requestType,
        ...(requestType === 'matching' && { contractType: 'buying' as const }),
        ...carParams(loadedCar),
        requestKey: `${requestType} ${grade.id}`,
        entryPoint: car.entryPoint ?? 'brandShowcase',
      });
    });
  const hasNoPrice = () =>
    queryClient.getQueryData(carQuery.getGradeDetail({ gradeId: car.gradeId }).queryKey)?.grade.price === 0;
  return (requestType: RequestType) => {
    // Before the question for a sign-in, which would lead nowhere.
    if (hasNoPrice()) return refuse();
    // Both events are named for buttons of the home page; `entryPoint_page` tells this page's buttons from those.
    sendEvent(requestType === 'consulting' ? 'QUOTE_REQUEST_2_CLICK' : 'HOME_MATCHING_CLICK', {
      mixpanel: { eventParams: { entryPoint_page: 'brandShowcase' } },
    });
    return withSignIn(() => openRequest(requestType));
  };
}
