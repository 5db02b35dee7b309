export type CarModel = {
  id: number;
  name: string;
  imgPath: string;
  /** Of its cheapest grade. */
  minPrice: number;
  category: string;
  fuelTypes: string[];
};
export type BrandModelParams = {
  brandId: number;
  categoryId?: number | string;
  sort?: 'RANK' | 'POPULARITY' | 'PRICE_ASC' | 'PRICE_DESC';
  page?: number;
  size?: number;
};

/** A grade as a car card shows it. */
export type CarEntry = {
  id: number;
  brand?: { id: number; name: string } | null;
  model: { id: number; name: string; imgPath: string };
  grade: { id: number; name: string; price: number };
};
