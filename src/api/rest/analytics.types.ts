/** A row of the app's own event log. */
export type AnalyticsLogRecord = {
  /** Empty while signed out. */
  account_id: string;
  action: 'click' | 'view';
  /** ISO 8601, UTC. */
  event_time: string;
  object_id?: string;
  object_name: string;
  /** A short text about the object, such as its title. */
  object_properties?: string;
};
