export type Values = Record<string, string | number | boolean | null>;

/**
 * The outside services that count what users do. A service without its token in the settings stays off. Calls return
 * at once, keep their order within a service, and their failures stay in here.
 */
export type Trackers = {
  attribution: { start(): void; event(token: string): void };
  product: {
    /** Later calls wait for it; a call that comes before starts the service by itself. */
    start(): Promise<void>;
    identify(id: string): void;
    reset(): void;
    track(name: string, values?: Values): void;
    /** Properties of the person. */
    setPerson(values: Values): void;
    /** Properties sent with every later event. */
    setAlways(values: Values): void;
  };
  usage: { event(name: string, values?: Values): Promise<void>; screenView(name: string): Promise<void> };
  marketingPush: { start(projectId: string): void; setUserId(id: string | null): void; setTags(values: Values): void };
};
