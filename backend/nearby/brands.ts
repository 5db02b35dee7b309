import { brands } from '../my-car/catalogue';

/** The car brands that have service centres. */
export const serviceBrands = brands.filter(({ name }) =>
  /현대|기아|제네시스|쉐보레|르노|KG|벤츠|BMW|아우디|볼보/.test(name),
);
