import { useUser } from '@/core/atoms';
import { withMainCar } from '@/gates/withMainCar';
import { useSignIn } from '../useSignIn';

/** For taps of the tab's sections: opens what belongs to the main car, or the sheet that says what is missing. */
export function useGatedCar() {
  const { isSignedIn } = useUser();
  const { openSignInSheet } = useSignIn();
  return (open: (vehicleId: number) => unknown) => () => (isSignedIn ? withMainCar(open) : openSignInSheet());
}
