import { boolean, editedLabel, optional, type Reply, text, textOrNumber } from './shapes';

export const appBanner = {
  id: textOrNumber,
  title: editedLabel,
  /** May hold the banner's target as JSON. */
  subtitle: optional(text),
  url: optional((value) => text(value).trim()),
  /** Opens `url` in the system's browser. */
  open_browser: optional(boolean),
  preview: optional({ url: text }),
  /** "false": the new-car home opens `url` without the app's own header. */
  app_logging_id: optional(text),
  /** The new-car home reads both times as ISO 8601 and hides a banner without them. */
  visible_from: optional(text),
  visible_to: optional(text),
  /** The highest comes first. */
  weight: optional(textOrNumber),
};
export type AppBanner = Reply<typeof appBanner>;

/** `funnel`: the place in the app, such as "LAYER_POPUP". */
export type BannerParams = { funnel?: string };
