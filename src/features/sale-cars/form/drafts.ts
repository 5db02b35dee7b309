import { createDrafts } from '@/features/new-car-request/shared';
import type { SaleCarForm } from './saleCarForm';

type Draft = { form: SaleCarForm; phone: { phoneNumber: string; isValid?: boolean } };

/** The forms that users have left for another look at the cars, by the car's id. */
export const saleCarDrafts = createDrafts<number, Draft>();
