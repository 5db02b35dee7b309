import { localSettings } from '@/core/settings.types';
import { requireApiKey } from '../gateway';
import { callRoutes } from './calls';
import { earlierRoutes } from './earlier';
import { historyRoutes } from './history';
import { placeRoutes } from './places';
import { registrationRoutes } from './registration';
import { streamRoutes } from './stream';

const { DRIVING_AGENT_KEY } = localSettings('');

export const chauffeurRoutes = [
  ...streamRoutes,
  ...earlierRoutes,
  ...requireApiKey('x-api-key', DRIVING_AGENT_KEY, [
    ...registrationRoutes,
    ...placeRoutes,
    ...callRoutes,
    ...historyRoutes,
  ]),
];
