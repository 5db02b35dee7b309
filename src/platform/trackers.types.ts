export type Values = Record<string, string | number | boolean | null>;

/**
 * The outside services that count what users do. A service without a token in the settings is off. Calls return at once
 * and keep their order within a service; their failures stay silent.
 */
export type Trackers = {
  attribution: { start(): void; event(token: string): void };
  product: {
    /** Later calls wait until the service has started. Without this, the first other call starts the service. */
    start(): Promise<void>;
    identify(id: string): void;
    reset(): void;
    track(name: string, values?: Values): void;
    /** Properties of the user. */
    setPerson(values: Values): void;
    /** Properties of every later event. */
    setAlways(values: Values): void;
  };
  usage: { event(name: string, values?: Values): Promise<void>; screenView(name: string): Promise<void> };
  marketingPush: { start(projectId: string): void; setUserId(id: string | null): void; setTags(values: Values): void };
};
