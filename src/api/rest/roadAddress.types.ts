/** A place as the public address search knows it. */
export type RoadAddress = {
  zipNo: string;
  roadAddr: string;
  /** The same place by its parcel. */
  jibunAddr: string;
  /** City, county or ward. */
  sggNm: string;
};
