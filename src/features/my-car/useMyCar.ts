import { useQuery, useQueryClient } from '@tanstack/react-query';
import { myCarsQuery } from '@/api/queries/myCars';

const nothing = () => {};

/** The signed-in person's cars, the main car first. */
export function useMyCar() {
  const client = useQueryClient();
  const { data: myCarList } = useQuery({ ...myCarsQuery, enabled: false });
  return {
    myCarList,
    mainCar: myCarList?.find(({ isMainCar }) => isMainCar),
    getMyCarList: () => client.fetchQuery(myCarsQuery).then(nothing, nothing),
  };
}
