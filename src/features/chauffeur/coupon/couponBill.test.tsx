import { act, fireEvent, screen } from '@testing-library/react-native';
import type { CouponRecord } from '@/api/rest/coupon.types';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { chauffeurScreens } from '../screens';

/** 아름 has 12,000 points and a coupon of 3,000 won. */
const open = createScreenOpener({ DrivingAgentCoupon: chauffeurScreens.DrivingAgentCoupon }, { as: 'areum' });

test.each([
  [true, '-12,000원', '8,000원', '-15,000원', '5,000원'],
  [false, '0원', '20,000원', '-3,000원', '17,000원'],
])(
  'the bill is that of the payment: with points (%s) %s and %s, with the coupon too %s and %s',
  async (isUsePoint, ...bills) => {
    await open('DrivingAgentCoupon', { price: 20_000, couponList: [] as CouponRecord[], isUsePoint, onSubmit() {} });
    await waitForQueries();
    const getBill = () => screen.getAllByText(/^-?[\d,]+원$/).map(({ props }) => props.children);
    expect(getBill()).toEqual(bills.slice(0, 2));
    await act(async () => void fireEvent.press(screen.getByText('대리호출 3,000원 할인')));
    expect(getBill()).toEqual(bills.slice(2));
  },
);
