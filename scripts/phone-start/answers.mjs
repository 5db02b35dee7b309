// What native modules answer where the app's code would not run without an answer.
const SCREEN = { width: 390, height: 844, scale: 3, fontScale: 1 };
const PIXELS = { width: 1170, height: 2532, scale: 3, fontScale: 1, densityDpi: 480 };

const constants = {
  PlatformConstants: {
    isTesting: false,
    Version: 35,
    osVersion: '18.0',
    systemName: 'iOS',
    interfaceIdiom: 'phone',
  },
  DeviceInfo: {
    Dimensions: { window: SCREEN, screen: SCREEN, windowPhysicalPixels: PIXELS, screenPhysicalPixels: PIXELS },
  },
  AppState: { initialAppState: 'active' },
  I18nManager: { isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'ko_KR' },
  StatusBarManager: { HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 },
  SourceCode: { scriptURL: 'file://index.bundle' },
  NativeRNFBTurboApp: {
    NATIVE_FIREBASE_APPS: [
      { appConfig: { name: '[DEFAULT]', automaticDataCollectionEnabled: true }, options: { appId: '1:0:android:0' } },
    ],
    FIREBASE_RAW_JSON: '{}',
  },
  NativeRNFBTurboAuth: { APP_LANGUAGE: {}, APP_USER: {} },
};

let requests = 0;

/** Sends a request on to the servers, and reports the reply by events, as phones do. */
async function forward({ method, url, headers, data }, { ask, emit }, id) {
  const body = /^(GET|HEAD)$/i.test(method) ? undefined : data?.string;
  const reply = await ask(new Request(url, { method, headers, body }));
  if (reply.type === 'error') return emit('didCompleteNetworkResponse', id, 'The connection was lost', false);
  emit('didReceiveNetworkResponse', id, reply.status, Object.fromEntries(reply.headers), url);
  emit('didReceiveNetworkData', id, await reply.text());
  emit('didCompleteNetworkResponse', id, null, false);
}

/**
 * @param kept what the phone's stores hold
 * @param ask the servers
 * @param emit sends an event to the app's code
 * @param fail called with each error that the app's code reports
 */
export const answersOf = ({ kept, ask, emit, fail }) => ({
  react: {
    ...Object.fromEntries(Object.entries(constants).map(([name, values]) => [name, { getConstants: () => values }])),
    ExceptionsManager: {
      reportException: ({ message, stack }) =>
        fail([message, ...stack.map((call) => `at ${call.methodName} (bundle.js:${call.lineNumber}:${call.column})`)]),
    },
    Networking: {
      // On Android the app's code gives the request its id. On iOS the native side does, and returns it by `tellId`.
      sendRequest(...input) {
        const [method, url, id, headers, data] = input;
        if (typeof method === 'string') return void forward({ method, url, headers, data }, { ask, emit }, id);
        const [query, tellId] = input;
        requests += 1;
        tellId(requests);
        forward(query, { ask, emit }, requests);
      },
    },
    NativeMicrotasksCxx: { queueMicrotask: (run) => queueMicrotask(run) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (run) => void setImmediate(run, { didTimeout: false, timeRemaining: () => 10 }),
    },
    NativePerformanceCxx: { getSupportedPerformanceEntryTypes: () => [] },
    Appearance: { getColorScheme: () => 'light' },
    RNCAsyncStorage: {
      multiGet: (keys, tell) =>
        tell(
          null,
          keys.map((key) => [key, kept[key] ?? null]),
        ),
    },
  },
  expo: {
    ExpoApplication: { applicationId: 'com.kavrin.app', nativeApplicationVersion: '3.10.0', nativeBuildVersion: '1' },
    ExponentConstants: { executionEnvironment: 'bare', manifest: '{}' },
    ExpoSecureStore: { getValueWithKeyAsync: async (key) => kept[key] ?? null },
    ExpoUpdates: { isEnabled: true, manifestString: '{}', initialContext: {} },
  },
});
