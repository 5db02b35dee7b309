import type { ApiDataEnvelope, ApiPayloadEnvelope } from '@/api/envelopes';
import type {
  CarRegistParam,
  ConnectedMileage,
  ConnectedSetting,
  InsuranceCompany,
  InsuranceUpdate,
  MyCar,
  ReNewInsuranceInfo,
  ReNewInsuranceUpdate,
} from '@/api/rest/driver.types';
import { storeUpload } from '../files';
import { httpError } from '../httpError';
import { del, get, patch, post, type RequestContext } from '../route';
import { Upload } from '../upload';
import { now } from '../world';
import { catalogueRoutes } from './catalogueRoutes';
import { makerPages } from './makerPages';
import { applyRenewals } from './renewals';
import { DEFAULT_PICTURE, insurers, type StoredCar } from './seed';

const withoutAccount = ({ accountId: _, ...car }: StoredCar): MyCar => car;

/** The signed-in user's car with this id. */
const carOf = ({ world, requireOwn }: Pick<RequestContext, 'world' | 'requireOwn'>, id: unknown) =>
  requireOwn(world.myCar.cars.find(({ vehicleId }) => vehicleId === Number(id)));

const bodyCar = (context: RequestContext) => carOf(context, (context.body as { vehicleId: number }).vehicleId);

function makeMain({ myCar: { cars } }: RequestContext['world'], car: StoredCar) {
  for (const userCar of cars) {
    if (userCar.accountId === car.accountId) userCar.isMainCar = userCar === car;
  }
}

const vehicles = [
  get('/api/driver/vehicles', ({ world, requireAccount }): ApiDataEnvelope<MyCar[]> => {
    const { id } = requireAccount();
    applyRenewals(world);
    return { data: world.myCar.cars.filter(({ accountId }) => accountId === id).map(withoutAccount) };
  }),
  post('/api/driver/vehicles', ({ world, requireAccount, body }): ApiDataEnvelope<Partial<MyCar>> => {
    const { id } = requireAccount();
    const { cars } = world.myCar;
    const newCar = body as CarRegistParam;
    if (cars.some(({ vehicleNumber }) => vehicleNumber && vehicleNumber === newCar.vehicleNumber)) {
      throw httpError(400, '이미 등록된 차량입니다');
    }
    world.myCar.lastId += 1;
    const car: StoredCar = {
      previewImagePath: DEFAULT_PICTURE,
      ...newCar,
      accountId: id,
      vehicleId: world.myCar.lastId,
      isMainCar: true,
    };
    cars.push(car);
    // The user goes on with the car that was just registered.
    makeMain(world, car);
    // For a car that was found in the registry, the reply has the new id only.
    return { data: car.status === 'OWN' ? { vehicleId: car.vehicleId } : withoutAccount(car) };
  }),
  /** Stores the names of a brand, model or grade. The ids stay as they were. */
  patch('/api/driver/vehicles/:vehicleId', (context) => {
    const car = carOf(context, context.params.vehicleId);
    const { isMainCar, file, ...fields } = context.body as Record<string, string | Upload>;
    Object.assign(car, fields);
    if (file instanceof Upload) car.previewImagePath = storeUpload(context.world, file);
    if (isMainCar === 'true') makeMain(context.world, car);
    return { data: withoutAccount(car) };
  }),
  patch('/api/driver/vehicles/:vehicleId/insurance', (context) => {
    const car = carOf(context, context.params.vehicleId);
    const { insuranceCompanyId, insuranceJoinDate } = context.body as InsuranceUpdate;
    Object.assign(car, { insuranceCompanyId, insuranceJoinDate });
    return { data: withoutAccount(car) };
  }),
  del('/api/driver/vehicles/:vehicleId', (context) => {
    const car = carOf(context, context.params.vehicleId);
    context.world.myCar.cars = context.world.myCar.cars.filter((otherCar) => otherCar !== car);
    return { data: null };
  }),
];

const connected = [
  post('/api/driver/vehicle-connected/data', (context) => {
    const car = bodyCar(context);
    car.vehicleConnected = { carSellName: car.modelName, mileageAutoInput: true, putGasRequiredNotification: true };
    return { data: withoutAccount(car) };
  }),
  post('/api/driver/vehicle-connected/settings', (context) => {
    const { vehicleConnected } = bodyCar(context);
    const { settingCategory, agree } = context.body as ConnectedSetting;
    if (!vehicleConnected) throw httpError(400, 'not connected');
    if (settingCategory === 'auto_input') vehicleConnected.mileageAutoInput = agree === 1;
    if (settingCategory === 'gas_notification') vehicleConnected.putGasRequiredNotification = agree === 1;
    return { data: null };
  }),
  del('/api/driver/vehicle-connected', (context) => {
    bodyCar(context).vehicleConnected = null;
    return { data: null };
  }),
  get('/api/driver/vehicle-connected/data/:vehicleId', (context) => ({
    data: carOf(context, context.params.vehicleId).vehicleConnected,
  })),
  get('/api/driver/vehicle-connected/data/mileage/:vehicleId', (context): ApiDataEnvelope<ConnectedMileage> => {
    if (!carOf(context, context.params.vehicleId).vehicleConnected) throw httpError(404, 'not connected');
    return { data: { mileage: 41_258.6, connectedDate: now(context.world).toISOString() } };
  }),
];

const insurance = [
  get('/api/driver/insurances/companies', (): InsuranceCompany[] => insurers),
  get(
    '/api/newcar/v2/driver/insurance/expected/:vehicleId',
    (context): ApiPayloadEnvelope<ReNewInsuranceInfo | null> => {
      const { vehicleId } = carOf(context, context.params.vehicleId);
      applyRenewals(context.world);
      const renewal = context.world.myCar.renewals.find((candidate) => candidate.vehicleId === vehicleId);
      return { success: true, payload: renewal ?? null };
    },
  ),
  post('/api/newcar/v2/driver/insurance/expected', (context) => {
    const { vehicleId } = bodyCar(context);
    const { insuranceId, expecetedDate } = context.body as ReNewInsuranceUpdate;
    const insurer = insurers.find(({ insuranceCompanyId }) => insuranceCompanyId === insuranceId);
    if (!insurer) throw httpError(400, 'unknown insurer');
    const { myCar } = context.world;
    myCar.renewals = myCar.renewals.filter((renewal) => renewal.vehicleId !== vehicleId);
    myCar.renewals.push({ vehicleId, insuranceId: String(insuranceId), insuranceName: insurer.name, expecetedDate });
    return { success: true, payload: null };
  }),
  del('/api/newcar/v2/driver/insurance/expected/:vehicleId', (context) => {
    const { vehicleId } = carOf(context, context.params.vehicleId);
    context.world.myCar.renewals = context.world.myCar.renewals.filter((renewal) => renewal.vehicleId !== vehicleId);
    return { success: true, payload: null };
  }),
];

export const myCarRoutes = [...makerPages, ...vehicles, ...catalogueRoutes, ...connected, ...insurance];
