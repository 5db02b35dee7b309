import type { SaleCarConsultingBody } from '@/api/rest/newCar.types';
import { httpError } from '../httpError';
import type { RequestContext } from '../route';
import { now } from '../world';
import { stock } from './stock';

/** Stores a request for a consultation about a car in stock, with the car's data. */
export function addSaleCarConsultation(request: SaleCarConsultingBody, { world, requireAccount }: RequestContext) {
  const { account_id, sale_car_id, name, phone, employment_type, ...terms } = request;
  const car = stock.find(({ id }) => id === sale_car_id);
  const { id: accountId } = requireAccount();
  if (account_id !== accountId) throw httpError(403, 'account_id');
  if (!car || !name || !phone || !employment_type) throw httpError(400, 'sale_car_id, name, phone or employment_type');
  const { consultations } = world.newCarHistory;
  const id = Math.max(0, ...consultations.map((consultation) => consultation.id)) + 1;
  consultations.push({
    id,
    accountId,
    gradeId: car.grade.id,
    colour: car.colours?.[0] ?? '미정',
    at: now(world),
    consulting_type: 'SALE_CAR',
    consulting_status: 'WAITING',
    payment_type: terms.payment_type,
    name,
    phone,
    employment_type,
    inner_color_name: car.colours?.[1],
    options: car.options,
    sale_price: car.salePrice,
    monthly_price: car.monthlyPrice,
    discount_percent: car.discount,
    ...(terms.payment_type === 'LEASE_RENT' && {
      warranty_condition: terms.warranty_condition,
      warranty_percent: Number(terms.warranty_percent),
      contract_period: Number(terms.contract_period),
      annual_mileage: terms.annual_mileage,
      insurance_age: terms.insurance_age,
    }),
    ...(terms.payment_type === 'INSTALLMENT' && { installment_period: Number(terms.installment_period) }),
  });
  return id;
}
