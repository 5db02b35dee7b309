import { localSettings } from '@/core/settings.types';
import { keyed } from '../gateway';
import { agreementRoutes } from './agreements';
import { cardRoutes } from './cards';
import { couponRoutes } from './coupons';
import { pointRoutes } from './points';

export const paymentRoutes = [
  ...cardRoutes,
  ...agreementRoutes,
  ...keyed('x-api-key', localSettings('').NEW_CAR_POINT_KEY, [...pointRoutes, ...couponRoutes]),
];
