import { get } from '../route';

/** The average price of fuel, in won a litre: of a province, or of the whole country. */
export const fuelPriceRoute = get('/api/platform/v2/driver/opinet-price/average', ({ query: { sidoNm } }) => ({
  success: true,
  // Each province has a price of its own, calculated from its name.
  payload: {
    price: sidoNm ? 1640 + (Array.from(sidoNm).reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 130) : 1687.4,
  },
}));
