import { CONNECTED_CAR_LIST, type ConnectedCarMaker } from '@/core/constants/connectedCars';
import { settings } from '@/core/settings';
import { outcomeOf, signInAddress } from './makerSignIn';

const PAGES = settings.KAVRIN_WEBVIEW_URL;
const KIA_MAKER_ID = 2;

test.each([
  [`${PAGES}/connected/cardata?result=success`, 'linked'],
  [`${PAGES}/connected/cardata/success`, 'linked'],
  [`${PAGES}/connected/cardata?successYn=Y`, 'linked'],
  [`${PAGES}/connected/cardata?result=unsuccessful`, 'refused'],
  [`${PAGES}/connected/cardata`, 'refused'],
  [`${PAGES}/connected/auth?next=/connected/cardata&success`, undefined],
  [`${PAGES}/connected/cardatabase?success`, undefined],
  ['https://maker.example/connected/cardata?success', undefined],
])('with the page %s open, the outcome of the sign-in is %s', (address, outcome) =>
  expect(outcomeOf(address)).toBe(outcome),
);

test('the address of the sign-in page names the car', () => {
  expect(signInAddress(CONNECTED_CAR_LIST[KIA_MAKER_ID] as ConnectedCarMaker, 2001)).toBe(
    // "vehicleId:2001" in Base64.
    `${settings.KIA_CONNECTED_SIGN_URL}${PAGES}/connected/auth&state=dmVoaWNsZUlkOjIwMDE=`,
  );
});
