import { localSettings } from '@/core/settings.types';
import { requireApiKey } from '../gateway';
import { agreementRoutes } from './agreements';
import { cardRoutes } from './cards';
import { couponRoutes } from './coupons';
import { earlierCardRoutes } from './earlierCards';
import { pointRoutes } from './points';

const { NEW_CAR_POINT_KEY, NEW_CAR_PAYMENT_KEY } = localSettings('');

export const paymentRoutes = [
  ...cardRoutes,
  ...agreementRoutes,
  ...requireApiKey('x-api-key', NEW_CAR_POINT_KEY, [...pointRoutes, ...couponRoutes]),
  ...requireApiKey('x-api-key', NEW_CAR_PAYMENT_KEY, earlierCardRoutes),
];
