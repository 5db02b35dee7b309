import { queryOptions, type UseQueryResult, useQuery } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { CACHE_ONLY_OPTION, queryKeyRegistry } from '@/api/queryKeys';

const { vehicle } = kavrinApi;

const brandsQuery = queryOptions({
  queryKey: [queryKeyRegistry.VEHICLE_BRANDS],
  queryFn: async () => (await vehicle.getEntireCarBrand()).data,
  ...CACHE_ONLY_OPTION,
});
const modelsQuery = (brandNo = 0) =>
  queryOptions({
    queryKey: [queryKeyRegistry.VEHICLE_MODELS, brandNo],
    queryFn: async () => (await vehicle.getEntireCarModel(brandNo)).data,
    enabled: brandNo !== 0,
    ...CACHE_ONLY_OPTION,
  });
const gradesQuery = (modelNo = 0) =>
  queryOptions({
    queryKey: [queryKeyRegistry.VEHICLE_GRADES, modelNo],
    queryFn: async () => (await vehicle.getEntireCarGrade(modelNo)).data,
    enabled: modelNo !== 0,
    ...CACHE_ONLY_OPTION,
  });

const retryOf = ({ isError, refetch }: Pick<UseQueryResult, 'isError' | 'refetch'>) => (isError ? refetch : undefined);

/**
 * The car catalogue: all brands, the models of the chosen one, the grades of the chosen model. Each list loads as soon
 * as its parent is chosen and is absent until then.
 */
export function useVehicleInfo({ brandNo, modelNo }: { brandNo?: number; modelNo?: number } = {}) {
  const brands = useQuery(brandsQuery);
  const models = useQuery(modelsQuery(brandNo));
  const grades = useQuery(gradesQuery(modelNo));
  return {
    vehicleBrands: brands.data,
    getBrands: brands.refetch,
    vehicleModels: models.data,
    getModels: models.refetch,
    vehicleGrades: grades.data,
    getGrades: grades.refetch,
    /** For each list that could not be loaded, a function that loads it again. */
    retries: { brand: retryOf(brands), model: retryOf(models), subModel: retryOf(grades) },
  };
}
