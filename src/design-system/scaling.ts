import { Dimensions, PixelRatio, type ViewStyle } from 'react-native';
import { system } from '@/platform/system';

/** The window that every design length was drawn for, in points. */
const BASE_WIDTH = 375;
const BASE_HEIGHT = 812;
const MAX_WIDTH_FACTOR = 1.2;

/** Halves round upward, also below zero. */
const toDevicePixels = (points: number) => {
  const density = PixelRatio.get();
  return Math.round(points * density) / density || 0;
};

/** A scale of its own, with the sizes of the window that it starts in until `refreshBaseStyle` tells it another. */
export function windowScale() {
  let widthFactor = 1;
  let heightFactor = 1;
  /** Both read the current factors at every call, so a kept reference stays right after the window has changed. */
  const adjustScale = (size: number) => toDevicePixels(size * widthFactor);
  const adjustScaleHeight = (size: number) => toDevicePixels(size * heightFactor);

  const shadow = (): ViewStyle =>
    system.os === 'ios'
      ? {
          shadowRadius: adjustScale(2),
          shadowOffset: { width: 0, height: adjustScale(-2) },
          shadowOpacity: 1,
          shadowColor: 'rgba(0, 0, 0, 0.1)',
        }
      : { elevation: adjustScale(3) };

  const measure = (windowWidth: number, windowHeight: number) => {
    widthFactor = Math.min(windowWidth / BASE_WIDTH, MAX_WIDTH_FACTOR);
    heightFactor = windowHeight / BASE_HEIGHT;
    return {
      windowWidth,
      windowHeight,
      navigationHeaderHeight: adjustScale(64),
      bottomButtonHeight: adjustScale(64),
      bottomTabBarHeight: adjustScale(56),
      basePadding: adjustScale(20),
      baseBorderRadius: adjustScale(24),
      fullBorderRadius: adjustScale(100),
      baseBoxShadow: shadow(),
    };
  };

  const first = Dimensions.get('window');
  let metrics = measure(first.width, first.height);
  function refreshBaseStyle(width: number, height: number) {
    metrics = measure(width, height);
  }
  return () => ({ ...metrics, adjustScale, adjustScaleHeight, refreshBaseStyle });
}

/** The window's current metrics; what a caller copied from them before a window change keeps its old value. */
export const KVStyles = windowScale();
