import { accountRoutes } from './account/routes';
import { carManageRoutes } from './car-manage/routes';
import { chauffeurRoutes } from './chauffeur/routes';
import { contentsRoutes } from './contents/routes';
import { damageEstimateRoutes } from './damage-estimate/routes';
import { expenditureRoutes } from './expenditure/routes';
import { fileRoutes } from './files';
import { homeRoutes } from './home/routes';
import { insuranceRoutes } from './insurance/routes';
import { mapPages } from './map/pages';
import { tmapRoutes } from './map/tmap';
import { myCarRoutes } from './my-car/routes';
import { nearbyRoutes } from './nearby/routes';
import { newCarCatalogueRoutes } from './new-car-catalogue/routes';
import { newCarHistoryRoutes } from './new-car-history/routes';
import { newCarRequestRoutes } from './new-car-request/routes';
import { paymentRoutes } from './payment/routes';
import type { Route } from './route';
import { saleCarRoutes } from './sale-cars/routes';

/** Sorts "/vehicles/best" before "/vehicles/:id", whatever their order in the list. */
const openness = ({ path }: Route) =>
  path.split('/').reduce((sum, part) => sum + (part === '**' ? 100 : Number(/^[:*]/.test(part))), 0);

export const routes = [
  ...accountRoutes,
  ...myCarRoutes,
  ...carManageRoutes,
  ...expenditureRoutes,
  ...homeRoutes,
  ...chauffeurRoutes,
  ...paymentRoutes,
  ...insuranceRoutes,
  ...contentsRoutes,
  ...newCarCatalogueRoutes,
  ...newCarRequestRoutes,
  ...newCarHistoryRoutes,
  ...saleCarRoutes,
  ...damageEstimateRoutes,
  ...nearbyRoutes,
  ...mapPages,
  ...tmapRoutes,
  ...fileRoutes,
].sort((one, other) => openness(one) - openness(other));
