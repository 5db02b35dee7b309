import { useUser } from '@/core/atoms';
import { withMainCar } from '@/gates/withMainCar';
import { useSignIn } from '../useSignIn';

/** Returns a wrapper for `onPress` handlers that need the main car: without a sign-in or a car, a sheet asks for it. */
export function useRequireMainCar() {
  const { isSignedIn } = useUser();
  const { openSignInSheet } = useSignIn();
  return (open: (vehicleId: number) => unknown) => () => (isSignedIn ? withMainCar(open) : openSignInSheet());
}
