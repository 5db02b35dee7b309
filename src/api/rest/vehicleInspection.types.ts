export type InspectionHistory = {
  inspectId: string;
  /** "process_complete", "no_need_repair", "not_a_car" or "service_disable"; others: under way. */
  inspectState: string;
  /** UTC, without a zone. */
  createdAt: string;
  vehicleBrandName: string;
  vehicleModel: string;
  claimTaskId: string;
};

/** In won. */
export type EstimationCosts = {
  partCost: number;
  laborCost: number;
  paintCost: number;
  additionalCost: number;
  /** The expected total with VAT. */
  anticipationCost: number;
};

export type InspectionEstimationSummary = {
  /** Paths below `KAVRIN_SERVICE_ASSETS_URL`. */
  images: { imageLink: string }[];
  summary: {
    partName: string;
    damageType: 'SCRATCH' | 'DENT' | 'CRACK' | 'MISSING' | 'GLASS';
    repairType: 'exchange' | 'repair';
    /** In percent. */
    confidenceLevel: number;
  }[];
  estimation: EstimationCosts & { anticipationHour: number };
};

export type InspectionEstimationDetail = {
  inspect: { vehicleModel: string; vehicleVinNumber: string };
  /** `partCost` is the price of the whole line. */
  partDetail: { partName: string; partCount: number; partCost: number }[];
  laborDetail: { laborName: string; laborCost: number; laborTime?: number | string | null }[];
  paintDetail: { paintName: string; paintCost?: number | null; paintTime?: number | string | null }[];
  estimation: EstimationCosts;
};

export type NewEstimation = {
  /** The maker's number. */
  vehicleBrand: number;
  vehicleBrandName: string;
  userIdentity: 'internal';
  accountId: number;
};
/**
 * The reply to the check of a damaged car. `isError`: the car is refused, with `message` "noQapterData" if the
 * service cannot estimate such cars.
 */
export type InspectedCar = { isError: boolean; message?: string };
/** Ids of the parts, joined with commas. */
export type InspectedParts = { mainParts: string; subParts: string };
export type InspectionImageItem = {
  /** Address that the upload returned. */
  imageLink: string;
  /** The part's id. */
  imagePosition: string;
  /** The wide photo that every part has, not the close-up. */
  isMainImage: boolean;
};
export type InspectionFeedback = {
  feedbackReview: string;
  feedbackSelectedComment: string;
  /** 1 to 5. */
  feedbackStars: number;
};
