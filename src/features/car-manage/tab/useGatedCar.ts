import { useUser } from '@/core/atoms';
import { withMainCar } from '@/gates/withMainCar';
import { useSignIn } from '../useSignIn';

/** Wraps a tap that needs the main car: without a sign-in or a car it opens the sheet that asks for it. */
export function useGatedCar() {
  const { isSignedIn } = useUser();
  const { openSignInSheet } = useSignIn();
  return (open: (vehicleId: number) => unknown) => () => (isSignedIn ? withMainCar(open) : openSignInSheet());
}
