import type { DateArray } from './newCar.types';

/** `expire_dt` is in UTC. `balance`: the points that expire then. */
export type PointExpiryRecord = { expire_dt: DateArray; balance: number };
export type PointHistoryRecord = {
  /** In Korean time, not in UTC. */
  create_dt: DateArray;
  /** Its sign has no meaning: `point_status` tells the direction. */
  amount: number;
  /**
   * "S", "UC" and "MS" give points; "U", "E" and "SC" take them. "U": spent on a payment, "UC": given back after a
   * cancelled payment.
   */
  point_status: string;
  reason: string;
  /** "DA": the chauffeur service. */
  service_gbn: string;
};
