// The answers of the simulated native modules, where the app's code would not run without one.
const SCREEN = { width: 390, height: 844, scale: 3, fontScale: 1 };
const PIXELS = { width: 1170, height: 2532, scale: 3, fontScale: 1, densityDpi: 480 };

/** What each module's `getConstants` returns: the values for Android and those for iOS in one record. */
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

let requestCount = 0;

/** Sends a request of the app to the server, and reports the reply by events, as phones do. */
async function sendToServer({ method, url, headers, data }, { fetchReply, emitNetworkEvent }, id) {
  const body = /^(GET|HEAD)$/i.test(method) ? undefined : data?.string;
  const reply = await fetchReply(new Request(url, { method, headers, body }));
  if (reply.type === 'error')
    return emitNetworkEvent('didCompleteNetworkResponse', id, 'The connection was lost', false);
  emitNetworkEvent('didReceiveNetworkResponse', id, reply.status, Object.fromEntries(reply.headers), url);
  emitNetworkEvent('didReceiveNetworkData', id, await reply.text());
  emitNetworkEvent('didCompleteNetworkResponse', id, null, false);
}

/**
 * @param storage texts by key: the phone's stored data
 * @param fetchReply `(Request) => Promise<Response>`, the server
 * @param emitNetworkEvent sends an event of `Networking` to the app's code
 * @param fail called with each error that the app's code reports
 */
export const answersOf = ({ storage, fetchReply, emitNetworkEvent, fail }) => ({
  react: {
    ...Object.fromEntries(Object.entries(constants).map(([name, values]) => [name, { getConstants: () => values }])),
    ExceptionsManager: {
      reportException: ({ message, stack }) => {
        const calls = stack.map((call) => `at ${call.methodName} (bundle.js:${call.lineNumber}:${call.column})`);
        fail([message, ...calls].join('\n'));
      },
    },
    Networking: {
      // On Android the app's code passes the request's id. On iOS the native side makes one and passes it to
      // `returnId`.
      sendRequest(...input) {
        const [method, url, id, headers, data] = input;
        if (typeof method === 'string')
          return void sendToServer({ method, url, headers, data }, { fetchReply, emitNetworkEvent }, id);
        const [request, returnId] = input;
        requestCount += 1;
        returnId(requestCount);
        sendToServer(request, { fetchReply, emitNetworkEvent }, requestCount);
      },
    },
    NativeMicrotasksCxx: { queueMicrotask: (run) => queueMicrotask(run) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (run) => void setImmediate(run, { didTimeout: false, timeRemaining: () => 10 }),
    },
    NativePerformanceCxx: { getSupportedPerformanceEntryTypes: () => [] },
    Appearance: { getColorScheme: () => 'light' },
    RNCAsyncStorage: {
      multiGet: (keys, callback) =>
        callback(
          null,
          keys.map((key) => [key, storage[key] ?? null]),
        ),
    },
  },
  expo: {
    ExpoApplication: { applicationId: 'com.kavrin.app', nativeApplicationVersion: '3.10.0', nativeBuildVersion: '1' },
    ExponentConstants: { executionEnvironment: 'bare', manifest: '{}' },
    ExpoSecureStore: { getValueWithKeyAsync: async (key) => storage[key] ?? null },
    ExpoUpdates: { isEnabled: true, manifestString: '{}', initialContext: {} },
  },
});
