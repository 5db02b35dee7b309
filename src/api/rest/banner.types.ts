export type AppBanner = {
  id: number;
  title: string;
  /** May hold the banner's target as JSON. */
  subtitle?: string | null;
  url?: string | null;
  /** Opens `url` in the system's browser. */
  open_browser?: boolean;
  preview: { url: string };
  /** "false": the new-car home opens `url` without the app's own header. */
  app_logging_id?: string | null;
  /** The new-car home reads both times as ISO 8601 and hides a banner without them. */
  visible_from?: string;
  visible_to?: string;
  /** The highest comes first. */
  weight?: number | string;
};
/** `funnel`: the place in the app, such as "LAYER_POPUP". */
export type BannerParams = { funnel?: string };
