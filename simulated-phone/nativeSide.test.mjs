import { nativeSide } from './nativeSide.mjs';

/** For each kind of module: one, a member of it, whether that returns a promise, and which systems have it. */
const expectedMembers = [
  ['expo', 'AudioQueue', 'play', true, 'both'],
  ['expo', 'AutoEntry', 'start', true, 'android'],
  ['expo', 'ExpoLocation', 'hasServicesEnabledAsync', true, 'both'],
  ['expo', 'ExponentImagePicker', 'launchCameraAsync', true, 'both'],
  ['react', 'Networking', 'sendRequest', false, 'both'],
  ['react', 'NativeRNFBTurboMessaging', 'getToken', true, 'both'],
  ['react', 'MixpanelReactNative', 'initialize', true, 'both'],
  ['react', 'MixpanelReactNative', 'track', true, 'both'],
  ['hybrid', 'CameraFactory', 'createPhotoOutput', false, 'both'],
];

test.each(['android', 'ios'])('the native modules of an %s build are found in the packages’ sources', (system) => {
  const modules = nativeSide(system);
  for (const [kind, module, member, isAsync, systems] of expectedMembers) {
    const expected = ['both', system].includes(systems) ? isAsync : undefined;
    expect([module, modules[kind][module]?.[member]]).toEqual([module, expected]);
  }
});
