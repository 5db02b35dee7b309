import { label, type Reply, text } from './shapes';

/** A place of the public address search. */
export const roadAddress = {
  zipNo: label,
  roadAddr: text,
  /** The parcel address of the same place. */
  jibunAddr: label,
  /** City, county or ward. */
  sggNm: label,
};
export type RoadAddress = Reply<typeof roadAddress>;
