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
import { keepUpload } from '../files';
import { refusal } from '../refusal';
import { type Asked, del, get, patch, post } from '../route';
import { Upload } from '../upload';
import { now } from '../world';
import { idsOf } from './catalogue';
import { catalogueRoutes } from './catalogueRoutes';
import { makerPages } from './makerPages';
import { applyRenewals } from './renewals';
import { DEFAULT_PICTURE, insurers, type StoredCar } from './seed';

const sent = ({ accountId: _, ...car }: StoredCar): MyCar => car;

/** The caller's car with the id that path or body names. */
const carOf = ({ world, mine }: Pick<Asked, 'world' | 'mine'>, id: unknown) =>
  mine(world.myCar.cars.find(({ vehicleId }) => vehicleId === Number(id)));

const bodyCar = (asked: Asked) => carOf(asked, (asked.body as { vehicleId: number }).vehicleId);

function makeMain({ myCar: { cars } }: Asked['world'], car: StoredCar) {
  for (const one of cars) if (one.accountId === car.accountId) one.isMainCar = one === car;
}

const vehicles = [
  get('/api/driver/vehicles', ({ world, me }): ApiDataEnvelope<MyCar[]> => {
    const { id } = me();
    applyRenewals(world);
    return { data: world.myCar.cars.filter(({ accountId }) => accountId === id).map(sent) };
  }),
  post('/api/driver/vehicles', ({ world, me, body }): ApiDataEnvelope<MyCar> => {
    const { id } = me();
    const { cars } = world.myCar;
    const wanted = body as CarRegistParam;
    if (cars.some(({ vehicleNumber }) => vehicleNumber && vehicleNumber === wanted.vehicleNumber)) {
      throw refusal(400, '이미 등록된 차량입니다');
    }
    world.myCar.lastId += 1;
    const car: StoredCar = {
      previewImagePath: DEFAULT_PICTURE,
      ...wanted,
      accountId: id,
      vehicleId: world.myCar.lastId,
      isMainCar: true,
    };
    cars.push(car);
    // The user goes on with the car that was just registered.
    makeMain(world, car);
    return { data: sent(car) };
  }),
  patch('/api/driver/vehicles/:vehicleId', (asked) => {
    const car = carOf(asked, asked.params.vehicleId);
    const { isMainCar, file, ...fields } = asked.body as Record<string, string | Upload>;
    Object.assign(car, fields);
    if (['makerName', 'modelName', 'gradeName'].some((name) => name in fields)) Object.assign(car, idsOf(car));
    if (file instanceof Upload) car.previewImagePath = keepUpload(asked.world, file);
    if (isMainCar === 'true') makeMain(asked.world, car);
    return { data: sent(car) };
  }),
  patch('/api/driver/vehicles/:vehicleId/insurance', (asked) => {
    const car = carOf(asked, asked.params.vehicleId);
    const { insuranceCompanyId, insuranceJoinDate } = asked.body as InsuranceUpdate;
    Object.assign(car, { insuranceCompanyId, insuranceJoinDate });
    return { data: sent(car) };
  }),
  del('/api/driver/vehicles/:vehicleId', (asked) => {
    const car = carOf(asked, asked.params.vehicleId);
    asked.world.myCar.cars = asked.world.myCar.cars.filter((one) => one !== car);
    return { data: null };
  }),
];

const connected = [
  post('/api/driver/vehicle-connected/data', (asked) => {
    const car = bodyCar(asked);
    car.vehicleConnected = { carSellName: car.modelName, mileageAutoInput: true, putGasRequiredNotification: true };
    return { data: sent(car) };
  }),
  post('/api/driver/vehicle-connected/settings', (asked) => {
    const { vehicleConnected } = bodyCar(asked);
    const { settingCategory, agree } = asked.body as ConnectedSetting;
    if (!vehicleConnected) throw refusal(400, 'not connected');
    if (settingCategory === 'auto_input') vehicleConnected.mileageAutoInput = agree === 1;
    if (settingCategory === 'gas_notification') vehicleConnected.putGasRequiredNotification = agree === 1;
    return { data: null };
  }),
  del('/api/driver/vehicle-connected', (asked) => {
    bodyCar(asked).vehicleConnected = null;
    return { data: null };
  }),
  get('/api/driver/vehicle-connected/data/:vehicleId', (asked) => ({
    data: carOf(asked, asked.params.vehicleId).vehicleConnected,
  })),
  get('/api/driver/vehicle-connected/data/mileage/:vehicleId', (asked): ApiDataEnvelope<ConnectedMileage> => {
    if (!carOf(asked, asked.params.vehicleId).vehicleConnected) throw refusal(404, 'not connected');
    return { data: { mileage: 41_258, connectedDate: now(asked.world).toISOString() } };
  }),
];

const insurance = [
  get('/api/driver/insurances/companies', (): InsuranceCompany[] => insurers),
  get('/api/newcar/v2/driver/insurance/expected/:vehicleId', (asked): ApiPayloadEnvelope<ReNewInsuranceInfo | null> => {
    const { vehicleId } = carOf(asked, asked.params.vehicleId);
    applyRenewals(asked.world);
    const renewal = asked.world.myCar.renewals.find((one) => one.vehicleId === vehicleId);
    return { success: true, payload: renewal ?? null };
  }),
  post('/api/newcar/v2/driver/insurance/expected', (asked) => {
    const { vehicleId } = bodyCar(asked);
    const { insuranceId, expecetedDate } = asked.body as ReNewInsuranceUpdate;
    const insurer = insurers.find(({ insuranceCompanyId }) => insuranceCompanyId === insuranceId);
    if (!insurer) throw refusal(400, 'unknown insurer');
    const { myCar } = asked.world;
    myCar.renewals = myCar.renewals.filter((one) => one.vehicleId !== vehicleId);
    myCar.renewals.push({ vehicleId, insuranceId: String(insuranceId), insuranceName: insurer.name, expecetedDate });
    return { success: true, payload: null };
  }),
  del('/api/newcar/v2/driver/insurance/expected/:vehicleId', (asked) => {
    const { vehicleId } = carOf(asked, asked.params.vehicleId);
    asked.world.myCar.renewals = asked.world.myCar.renewals.filter((one) => one.vehicleId !== vehicleId);
    return { success: true, payload: null };
  }),
];

export const myCarRoutes = [...makerPages, ...vehicles, ...catalogueRoutes, ...connected, ...insurance];
