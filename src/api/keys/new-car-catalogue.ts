export const newCarCatalogueKeys = {
  personal: {
    NEW_CAR_RECENT_VIEW_CAR: 'NEW_CAR_RECENT_VIEW_CAR',
    bookmark: { getBookmarkList: 'getBookmarkList', getBookmarkStatus: 'getBookmarkStatus' },
    /** Personal, because the cars carry the user's bookmarks. */
    curation: { getCurationList: 'getCurationList', getCurationDetail: 'getCurationDetail' },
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
    analytical: { getMonthlyBestList: 'getMonthlyBestList' },
    brandContents: { getContentsList: 'getContentsList' },
    applyInstantDelivery: { getCarList: 'getCarList', getCarDetail: 'getCarDetail' },
    specialCars: { getSpecialCarList: 'getSpecialCarList', getSpecialCarDetail: 'getSpecialCarDetail' },
    // The service's own text for this query, although it differs from the name.
    homeBanner: { getBannerList: 'useGetBannerListQuery' },
  },
} as const;
