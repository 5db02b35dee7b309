import { useQuery } from '@tanstack/react-query';
import { CACHE_ONLY_OPTION, queryKeyRegistry } from '@/api/queryKeys';
import type { ServiceCenterBrand } from '@/api/rest/nearby.types';
import { pictureUrl } from '@/core/pictureUrl';
import { nearbyServiceApi } from '../nearbyServiceApi';
import type { NearbyServiceFilterItem } from './filterTable';

type BrandOption = NearbyServiceFilterItem & { logo: string };

const optionsOf = (brands: ServiceCenterBrand[]) =>
  brands.map(
    ({ brandId, brandName, brandLogoImg }, index): BrandOption => ({
      title: brandName,
      displayTitle: brandName,
      value: String(brandId),
      index,
      logo: pictureUrl(brandLogoImg),
    }),
  );

/** The car brands that have service centres, as options of a filter. */
export const useFetchServiceCenterBrandList = () =>
  useQuery({
    queryKey: [queryKeyRegistry.SERVICE_CENTER_BRAND_LIST],
    queryFn: nearbyServiceApi.getServiceCenterBrandList,
    select: optionsOf,
    ...CACHE_ONLY_OPTION,
  });
