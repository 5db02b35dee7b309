import { flag, label, number, optional, type Reply, rows, sum, text, textOrNumber } from '../rest/shapes';

/** A brand in the list of all brands. */
export const carBrand = { id: number, name: label, whiteLogoPath: label, logoBackgroundColor: label };
export type CarBrand = Reply<typeof carBrand>;

export const carBrandDetail = {
  id: number,
  name: label,
  description: label,
  imgPath: label,
  logoImgPath: label,
  isDomestic: flag,
};
export type CarBrandDetail = Reply<typeof carBrandDetail>;

export const carCategory = { id: number, name: label };
export type CarCategory = Reply<typeof carCategory>;

export const carModel = {
  id: number,
  name: label,
  imgPath: label,
  /** The price of the cheapest grade. */
  minPrice: sum,
  category: label,
  fuelTypes: rows(text),
};
export type CarModel = Reply<typeof carModel>;

export type BrandModelParams = {
  brandId: number;
  categoryId?: number | string;
  /** "RANK": by category, the smallest cars first. */
  sort?: 'RANK' | 'POPULARITY' | 'PRICE_ASC' | 'PRICE_DESC';
  /** Missing for the first page, 1 for the second. */
  page?: number;
  size?: number;
};

/** A grade in a list of cars. */
export const carEntry = {
  /** The bookmark's id in the list of bookmarks; without use in other lists. */
  id: optional(number),
  brand: optional({ id: number, name: label }),
  model: { id: number, name: label, imgPath: label },
  grade: { id: number, name: label, price: sum },
};
export type CarEntry = Reply<typeof carEntry>;

export const carGrade = {
  id: number,
  name: label,
  /** Model year: 2026 or "2026 F/L". */
  year: optional(textOrNumber),
  /** In won. */
  price: sum,
  /** The server's name of the fuel. */
  fuelType: optional(text),
};
export type CarGrade = Reply<typeof carGrade>;

/**
 * Measures in mm, shares in percent. What a car does not have is missing, 0 or empty. A value that is only shown may be
 * a text, such as the range "10.5~11.2".
 */
export const carGradeSpec = {
  grade: carGrade,
  spec: optional({
    fuelType: optional(text),
    /** In cc. */
    displacement: optional(textOrNumber),
    /** In km/l, for electric cars in km/kWh. */
    fuelEfficiency: optional(textOrNumber),
    engineType: optional(text),
    /** In kgm/rpm. */
    maxTorque: optional(textOrNumber),
    /** In ps/rpm. */
    maxOutput: optional(textOrNumber),
    /** Seconds from standstill to 100 km/h. */
    accelerationPerformance: optional(textOrNumber),
    /** With its unit: "110g/km". */
    co2Emission: optional(text),
    wheel: optional({
      frontWidth: optional(number),
      frontFlatRatio: optional(number),
      /** The rim's diameter, in inches. */
      frontInternalDiameter: optional(number),
      rearWidth: optional(number),
      rearFlatRatio: optional(number),
      /** In inches. */
      rearInternalDiameter: optional(number),
    }),
    size: optional({
      height: optional(number),
      wheelBase: optional(number),
      length: optional(number),
      width: optional(number),
    }),
  }),
};
export type CarGradeSpec = Reply<typeof carGradeSpec>;

export const carDefaultOption = {
  id: optional(number),
  name: label,
  /** 1: every car of the model has it, 2: this grade alone. */
  type: optional(number),
};
export type CarDefaultOption = Reply<typeof carDefaultOption>;

export const carSelectOption = {
  id: optional(number),
  name: label,
  /** Missing for options whose price is told at the consultation. */
  price: optional(number),
};
export type CarSelectOption = Reply<typeof carSelectOption>;

export const carColor = {
  id: optional(number),
  name: label,
  series: label,
  /** 1 for exterior colours. */
  position: optional(number),
  /** In won, on top of the grade's price. */
  price: sum,
  /** `textureImgPath` shows the colour alone, `carImgPath` the car in it. */
  textureImgPath: optional(text),
  carImgPath: label,
};
export type CarColor = Reply<typeof carColor>;
