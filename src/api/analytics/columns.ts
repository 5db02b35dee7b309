/** An event's name for each tracker that gets it. */
export type ActionEventRow = {
  /** Adjust, for attribution. The event's token comes from the settings. */
  adjust?: true;
  /** The record for the app's own log. */
  internal?: { action: 'click' | 'view'; object_name: string };
  /** Firebase Analytics; `accountIdRequired` events are not sent while signed out. */
  ga?: { eventName: string; accountIdRequired?: true };
  /** Mixpanel; `loginStatusParamRequired` events also tell whether the user is signed in. */
  mixpanel?: { eventName: string; loginStatusParamRequired?: true };
};

export const adjust: ActionEventRow = { adjust: true };
export const click = (object_name: string): ActionEventRow => ({ internal: { action: 'click', object_name } });
export const view = (object_name: string): ActionEventRow => ({ internal: { action: 'view', object_name } });
export const ga = (eventName: string): ActionEventRow => ({ ga: { eventName } });
export const gaWithAccount = (eventName: string): ActionEventRow => ({ ga: { eventName, accountIdRequired: true } });
export const mixpanel = (eventName: string): ActionEventRow => ({ mixpanel: { eventName } });
export const mixpanelWithLogin = (eventName: string): ActionEventRow => ({
  mixpanel: { eventName, loginStatusParamRequired: true },
});
/** A click for the app's own log, Firebase and Mixpanel, in this order. */
export const clickInAll = (log: string, usage: string, product: string): ActionEventRow => ({
  ...click(log),
  ...gaWithAccount(usage),
  ...mixpanelWithLogin(product),
});
