/**
 * Expo's modules look for the window in a way that finds none in an app with scenes: choosing a photo would do nothing,
 * and signing in with Apple would end the app. `expo-modules-core` 58 no longer needs its patch.
 */
export const expoPatches = {
  'expo-modules-core/ios/Utilities/Utilities.swift': [
    ['UIApplication.shared.keyWindow?.rootViewController', 'SceneGeometry.keyWindow()?.rootViewController'],
  ],
  'expo-modules-core/ios/Legacy/EXUtilities.m': [
    ['#import <React/RCTLog.h>', '#import <React/RCTLog.h>\n#import <React/RCTUtils.h>'],
    ['[[[UIApplication sharedApplication] keyWindow] rootViewController]', '[RCTKeyWindow() rootViewController]'],
  ],
  'expo-apple-authentication/ios/AppleAuthenticationRequest.swift': [
    ['guard let window = UIApplication.shared.keyWindow else', 'guard let window = SceneGeometry.keyWindow() else'],
  ],
};
