import { useSyncExternalStore } from 'react';
import { Dimensions, PixelRatio, type ViewStyle } from 'react-native';
import { DIMENSION_CHANGED_RENDERER, state } from '@/core/atoms';
import { createEmitter } from '@/platform/emitter';
import { system } from '@/platform/system';

/** The window width of the design, in points. */
const BASE_WIDTH = 375;
const BASE_HEIGHT = 812;
const MAX_WIDTH_FACTOR = 1.2;

/** Rounds to whole device pixels; halves round up, also below zero. `|| 0` makes 0 of -0. */
const toDevicePixels = (points: number) => {
  const density = PixelRatio.get();
  return Math.round(points * density) / density || 0;
};

const shadow = (adjustScale: (size: number) => number): ViewStyle =>
  system.os === 'ios'
    ? {
        shadowRadius: adjustScale(2),
        shadowOffset: { width: 0, height: adjustScale(-2) },
        shadowOpacity: 1,
        shadowColor: 'rgba(0, 0, 0, 0.1)',
      }
    : { elevation: adjustScale(3) };

/** Returns a function that gives the metrics: of the window at the start, until `refreshBaseStyle` is called. */
export function createWindowMetrics() {
  let widthFactor = 1;
  let heightFactor = 1;

  function measure(windowWidth: number, windowHeight: number) {
    widthFactor = Math.min(windowWidth / BASE_WIDTH, MAX_WIDTH_FACTOR);
    heightFactor = windowHeight / BASE_HEIGHT;
    // The functions are new for each window size, so that memoised values are computed again. An old function gives the
    // right sizes too, because all read the current factors.
    const adjustScale = (size: number) => toDevicePixels(size * widthFactor);
    const adjustScaleHeight = (size: number) => toDevicePixels(size * heightFactor);
    return {
      windowWidth,
      windowHeight,
      navigationHeaderHeight: adjustScale(64),
      bottomButtonHeight: adjustScale(64),
      bottomTabBarHeight: adjustScale(56),
      basePadding: adjustScale(20),
      baseBorderRadius: adjustScale(24),
      fullBorderRadius: adjustScale(100),
      baseBoxShadow: shadow(adjustScale),
      adjustScale,
      adjustScaleHeight,
      refreshBaseStyle,
    };
  }
  function refreshBaseStyle(width: number, height: number) {
    metrics = measure(width, height);
  }

  const initialWindow = Dimensions.get('window');
  let metrics = measure(initialWindow.width, initialWindow.height);
  return () => metrics;
}

/**
 * The window's current metrics, for code outside components. A component that reads them here keeps its old sizes when
 * the window changes: components call `useResponsiveStyle`.
 */
export const KVStyles = createWindowMetrics();

/** One subscription for all components: with jotai's hook each text would render twice when it appears. */
const metricsChanges = createEmitter();
state.sub(DIMENSION_CHANGED_RENDERER, metricsChanges.emit);

/** The window's metrics for components and hooks, which render again when the window changes. */
export const useKVStyles = () => useSyncExternalStore(metricsChanges.on, KVStyles, KVStyles);
