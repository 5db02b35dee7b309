/** A brand in the list of all brands. */
export type CarBrand = { id: number; name: string; whiteLogoPath: string; logoBackgroundColor: string };
export type CarBrandDetail = {
  id: number;
  name: string;
  description: string;
  imgPath: string;
  logoImgPath: string;
  isDomestic: boolean;
};
export type CarCategory = { id: number; name: string };
export type CarModel = {
  id: number;
  name: string;
  imgPath: string;
  /** The price of the cheapest grade. */
  minPrice: number;
  category: string;
  fuelTypes: string[];
};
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
export type CarEntry = {
  /** The bookmark's id in the list of bookmarks; without use in other lists. */
  id: number;
  brand?: { id: number; name: string } | null;
  model: { id: number; name: string; imgPath: string };
  grade: { id: number; name: string; price: number };
};

export type CarGrade = {
  id: number;
  name: string;
  /** Model year. */
  year: number;
  /** In won. */
  price: number;
  /** The server's name of the fuel. */
  fuelType: string | null;
};

/** Measures in mm, shares in percent. What a car does not have is missing, 0 or empty. */
export type CarGradeSpec = {
  grade: CarGrade;
  spec: {
    fuelType?: string;
    /** In cc. */
    displacement?: number;
    /** In km/l. */
    fuelEfficiency?: number;
    engineType?: string;
    /** In kgm/rpm. */
    maxTorque?: number | string;
    /** In ps/rpm. */
    maxOutput?: number | string;
    /** Seconds from standstill to 100 km/h. */
    accelerationPerformance?: number;
    /** With its unit: "110g/km". */
    co2Emission?: string;
    wheel?: {
      frontWidth: number;
      frontFlatRatio: number;
      /** The rim's diameter, in inches. */
      frontInternalDiameter: number;
      rearWidth: number;
      rearFlatRatio: number;
      /** In inches. */
      rearInternalDiameter: number;
    };
    size?: { height: number; wheelBase: number; length: number; width: number };
  };
};

export type CarDefaultOption = {
  id: number;
  name: string;
  /** 1: every car of the model has it, 2: this grade alone. */
  type: number;
};
export type CarSelectOption = {
  id: number;
  name: string;
  /** Missing for options whose price is told at the consultation. */
  price?: number | null;
};

export type CarColor = {
  id: number;
  name: string;
  series: string;
  /** 1 for exterior colours. */
  position: number;
  /** In won, on top of the grade's price. */
  price: number;
  /** `textureImgPath` shows the colour alone, `carImgPath` the car in it. */
  textureImgPath?: string;
  carImgPath: string;
};
