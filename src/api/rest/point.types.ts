import { dateArray, label, number, type Reply } from './shapes';

/** `expire_dt` is in UTC. `balance`: the points that expire then. */
export const pointExpiryRecord = { expire_dt: dateArray, balance: number };
export type PointExpiryRecord = Reply<typeof pointExpiryRecord>;
export const pointHistoryRecord = {
  /** In Korean time, not in UTC. */
  create_dt: dateArray,
  /** Its sign has no meaning: `point_status` tells the direction. */
  amount: number,
  /**
   * "S", "UC" and "MS" give points; "U", "E" and "SC" take them. "U": spent on a payment, "UC": given back after a
   * cancelled payment.
   */
  point_status: label,
  reason: label,
  /** "DA": the chauffeur service. */
  service_gbn: label,
};
export type PointHistoryRecord = Reply<typeof pointHistoryRecord>;
