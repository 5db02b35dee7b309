export type Values = Record<string, string | number | boolean | null>;

/**
 * The outside services that count what users do: `attribution` is Adjust, `product` Mixpanel, `usage` Firebase
 * Analytics, `marketingPush` FlareLane. A service without a token in the settings is off. Calls return at once and keep
 * their order within a service; their failures stay silent.
 */
export type Trackers = {
  attribution: { start(): void; event(token: string): void };
  product: {
    /** Later calls wait until the service has started. If `start` is not called, the first other call starts it. */
    start(): Promise<void>;
    identify(id: string): void;
    reset(): void;
    track(name: string, values?: Values): void;
    /** Properties of the user. */
    setUserProperties(values: Values): void;
    /** Sent with every later event. */
    setEventProperties(values: Values): void;
  };
  usage: { event(name: string, values?: Values): Promise<void>; screenView(name: string): Promise<void> };
  marketingPush: { start(projectId: string): void; setUserId(id: string | null): void; setTags(values: Values): void };
};
