/** The imported model that the app promotes, and its brand, by their ids in the catalogue. */
export const INEOS_ID = 22;
export const GRENADIER_ID = 402;

export const SPECIAL_BRAND_ID = { INEOS: INEOS_ID } as const;
export const SPECIAL_MODEL_ID = { INEOS: { GRENADIER: GRENADIER_ID } } as const;
