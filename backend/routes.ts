import { accountRoutes } from './account/routes';
import { carManageRoutes } from './car-manage/routes';
import { chauffeurRoutes } from './chauffeur/routes';
import { contentsRoutes } from './contents/routes';
import { damageEstimateRoutes } from './damage-estimate/routes';
import { expenditureRoutes } from './expenditure/routes';
import { fileRoutes } from './files';
import { insuranceRoutes } from './insurance/routes';
import { mapPages } from './map/pages';
import { tmapRoutes } from './map/tmap';
import { menuRoutes } from './menu/routes';
import { myCarRoutes } from './my-car/routes';
import { nearbyRoutes } from './nearby/routes';
import { newCarCatalogueRoutes } from './new-car-catalogue/routes';
import { newCarHistoryRoutes } from './new-car-history/routes';
import { newCarRequestRoutes } from './new-car-request/routes';
import { paymentRoutes } from './payment/routes';
import type { Route } from './route';
import { saleCarRoutes } from './sale-cars/routes';

/** The number of parts that match anything: "/vehicles/best" must be tried before "/vehicles/:id", and "**" last. */
const countWildcards = ({ path }: Route) =>
  path.split('/').reduce((sum, part) => sum + (part === '**' ? 100 : Number(/^[:*]/.test(part))), 0);

export const routes = [
  ...accountRoutes,
  ...myCarRoutes,
  ...carManageRoutes,
  ...expenditureRoutes,
  ...menuRoutes,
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
].sort((first, second) => countWildcards(first) - countWildcards(second));
