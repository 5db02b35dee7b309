import { withMainCar } from '@/gates/withMainCar';
import { withSignIn } from '@/gates/withSignIn';

/** Returns a wrapper for `onPress` handlers that need the main car: without a sign-in or a car, a sheet asks for it. */
export const useRequireMainCar = () => (open: (vehicleId: number) => unknown) => () =>
  withSignIn(() => withMainCar(open), '로그인하고 내 차 관리 시작하세요');
