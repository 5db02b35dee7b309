import { useKVStyles } from './scaling';

type StyleSheet = { width: number; height: number; styles: unknown };
/** The last style sheet of each `createStyles`, shared by all components that use it. */
const styleSheets = new WeakMap<() => unknown, StyleSheet>();

function stylesOf<Styles>(createStyles: () => Styles, width: number, height: number): Styles {
  const cached = styleSheets.get(createStyles);
  if (cached?.width === width && cached.height === height) return cached.styles as Styles;
  const styles = createStyles();
  styleSheets.set(createStyles, { width, height, styles });
  return styles;
}

/**
 * Named styles in scaled lengths, built again when the window changes. Declare `createStyles` once, outside the
 * component: `const createStyles = () => ({ … KVStyles().adjustScale(8) … })`.
 */
export function useResponsiveStyle<Styles>(createStyles: () => Styles) {
  const { windowWidth, windowHeight, basePadding, bottomTabBarHeight } = useKVStyles();
  return {
    styles: stylesOf(createStyles, windowWidth, windowHeight),
    windowWidth,
    windowHeight,
    bannerWidth: windowWidth - 2 * basePadding,
    bottomTabBarHeight,
  };
}
