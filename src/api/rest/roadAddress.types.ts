/** A place of the public address search. */
export type RoadAddress = {
  zipNo: string;
  roadAddr: string;
  /** The parcel address of the same place. */
  jibunAddr: string;
  /** City, county or ward. */
  sggNm: string;
};
