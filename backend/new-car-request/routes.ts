import type { ApiPayloadEnvelope } from '@/api/envelopes';
import type { NewCarBrand, NewCarColor, NewCarGrade, NewCarModel, NewCarOption } from '@/api/rest/newCar.types';
import { localSettings } from '@/core/settings.types';
import { requireApiKey } from '../gateway';
import { httpError } from '../httpError';
import { brands, type Fuel, type Grade, gradeOf, grades, models } from '../new-car-catalogue/catalogue';
import { coloursOf, optionsOf, type SelectableOption } from '../new-car-catalogue/extras';
import { picturesFor } from '../new-car-catalogue/pictures';
import { get } from '../route';
import { phoneRoutes } from './phone';
import { regionRoutes } from './regions';
import { requestRoutes } from './requests';

const reply = <Payload>(payload: Payload): ApiPayloadEnvelope<Payload> => ({ success: true, payload });

/** 스파크 is no longer sold: the catalogue still has it, but there are no grades to request. */
const MODEL_WITHOUT_GRADES = 703;
/** The car in this colour has not been photographed. */
const COLOUR_WITHOUT_PICTURE = '루비 레드';

/** How these replies name the catalogue's fuels. They know only five names, so several fuels share one. */
const fuelNames: Record<Fuel, NewCarGrade['fuel_type']> = {
  가솔린: '휘발유',
  디젤: '경유',
  전기: '전기',
  하이브리드: '하이브리드',
  '가솔린+전기': '하이브리드',
  '가솔린+전기 (PHEV)': '하이브리드',
  '디젤+전기': '하이브리드',
  '수소+전기': '전기',
  LPG: 'LPG',
  'LPG+가솔린': 'LPG',
};

/** These replies have no word for an unknown fuel: a grade whose fuel is not known yet counts as a petrol car. */
const gradeRecord = ({ id, name, year, price, fuel }: Grade): NewCarGrade => ({
  grade_id: id,
  grade_name: name,
  year,
  price,
  fuel_type: fuelNames[fuel ?? '가솔린'],
});

const optionName = ({ id, name }: { id: number; name: string }) => ({ option_id: id, option_name: name });

const optionRecord = ({ price, excluded, required, parents, ...option }: SelectableOption): NewCarOption => ({
  ...optionName(option),
  option_price: price ?? null,
  excluded_option_list: excluded.map(optionName),
  required_option_list: required.map(optionName),
  parent_option_list: parents.map(optionName),
});

const findGrade = (id: string) => {
  const grade = gradeOf(id);
  if (!grade) throw httpError(404, 'no such grade');
  return grade;
};

/** The lists that the steps of a request offer. */
const choiceRoutes = [
  get('/api/newcar/v2/car/brand', (context) =>
    reply<NewCarBrand[]>(
      brands.map((brand) => ({
        brand_id: brand.id,
        brand_name: brand.name,
        brand_img_path: picturesFor(context).mark(brand),
        is_domestic: brand.isDomestic,
      })),
    ),
  ),
  get('/api/newcar/v2/car/model', (context) => {
    const { brand_id, car_category } = context.query;
    const matchingModels = models.filter(
      ({ brand, category }) => brand.id === Number(brand_id) && (!car_category || category === car_category),
    );
    return reply<NewCarModel[]>(
      matchingModels.map((model) => ({
        model_id: model.id,
        model_name: model.name,
        model_img_path: picturesFor(context).car(model),
        min_car_price: model.price,
      })),
    );
  }),
  get('/api/newcar/v2/car/grade', ({ query }) =>
    reply(
      grades
        .filter(({ model }) => model.id === Number(query.model_id) && model.id !== MODEL_WITHOUT_GRADES)
        .map(gradeRecord),
    ),
  ),
  get('/api/newcar/v1/car/grade/:grade_id', ({ params }) => reply(gradeRecord(findGrade(params.grade_id)))),
  get('/api/newcar/v2/car/grade/:grade_id/color', (context) => {
    const grade = findGrade(context.params.grade_id);
    const pictures = picturesFor(context);
    return reply(
      coloursOf(grade).map(
        ({ id, name, price, position }): NewCarColor => ({
          color_id: id,
          color_name: name,
          color_price: price,
          texture_img_path: pictures.paint(name),
          // Only a colour of the exterior (1) shows on the picture of the car.
          car_img_path: name === COLOUR_WITHOUT_PICTURE ? '' : pictures.car(grade.model, position === 1 ? name : ''),
          color_position: String(position),
        }),
      ),
    );
  }),
  get('/api/newcar/v2/car/grade/:grade_id/option', ({ params }) =>
    reply<NewCarOption[]>(optionsOf(findGrade(params.grade_id)).map(optionRecord)),
  ),
  get('/api/newcar/v2/car/grade/:grade_id/option/count', ({ params }) =>
    reply(optionsOf(findGrade(params.grade_id)).length),
  ),
];

export const newCarRequestRoutes = [
  ...regionRoutes,
  ...requireApiKey('x-api-key', localSettings('').NEW_CAR_DRIVER_KEY, [
    ...choiceRoutes,
    ...phoneRoutes,
    ...requestRoutes,
  ]),
];
