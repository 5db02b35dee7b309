import { useKVStyles } from './scaling';

type Sheet = { width: number; height: number; styles: unknown };
/** All instances share one sheet for each factory and window size. */
const sheets = new WeakMap<() => unknown, Sheet>();

function sheetOf<Styles>(factory: () => Styles, width: number, height: number): Styles {
  const built = sheets.get(factory);
  if (built?.width === width && built.height === height) return built.styles as Styles;
  const styles = factory();
  sheets.set(factory, { width, height, styles });
  return styles;
}

/**
 * Named styles in scaled lengths, built again when the window changes. Declare the factory once, outside the component:
 * `const sheet = () => ({ … KVStyles().adjustScale(8) … })`.
 */
export function useResponsiveStyle<Styles>(factory: () => Styles) {
  const { windowWidth, windowHeight, basePadding, bottomTabBarHeight } = useKVStyles();
  return {
    styles: sheetOf(factory, windowWidth, windowHeight),
    windowWidth,
    windowHeight,
    bannerWidth: windowWidth - 2 * basePadding,
    bottomTabBarHeight,
  };
}
