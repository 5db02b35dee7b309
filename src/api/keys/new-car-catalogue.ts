export const newCarCatalogueKeys = {
  personal: {
    NEW_CAR_RECENT_VIEW_CAR: 'NEW_CAR_RECENT_VIEW_CAR',
  },
  public: {
    cars: {
      getBrandList: 'getBrandList',
      getBrandDetail: 'getBrandDetail',
      getBrandCategoryList: 'getBrandCategoryList',
      getBrandModelListInfinite: 'getBrandModelListInfinite',
      getBrandModelList: 'getBrandModelList',
      getModelDetail: 'getModelDetail',
      getGradeList: 'getGradeList',
      getGradeDetail: 'getGradeDetail',
      getGradeDefaultOptionList: 'getGradeDefaultOptionList',
      getGradeSelectOptionList: 'getGradeSelectOptionList',
      getGradeColorList: 'getGradeColorList',
      getModelCategory: 'getModelCategory',
    },
  },
} as const;
