import { useKVStyles } from './scaling';
import { useKVTheme } from './theme';

const mergeValues = (metrics: ReturnType<typeof useKVStyles>, theme: ReturnType<typeof useKVTheme>) => ({
  ...theme,
  ...metrics,
  bannerWidth: metrics.windowWidth - 2 * metrics.basePadding,
});

/** The window's sizes and the theme's colours. */
export type StyleValues = ReturnType<typeof mergeValues>;

let latest: { metrics: unknown; theme: unknown; values: StyleValues } | undefined;

/** The same record for all components, until the window or the theme changes. */
function useStyleValues() {
  const metrics = useKVStyles();
  const theme = useKVTheme();
  if (latest?.metrics !== metrics || latest.theme !== theme) {
    latest = { metrics, theme, values: mergeValues(metrics, theme) };
  }
  return latest.values;
}

type Look<Styles> = StyleValues & { styles: Styles };
type CreateStyles<Styles> = (values: StyleValues) => Styles;

/** The last result of each `createStyles`, shared by all components that use it. */
const looks = new WeakMap<CreateStyles<unknown>, { values: StyleValues; look: Look<unknown> }>();
const noStyles = () => ({});

/**
 * How a component looks: its styles, and all sizes and colours by name. They follow the window. Declare `createStyles`
 * once, outside the component: `const createStyles = ({ adjustScale, gray100 }: StyleValues) => ({ … })`.
 */
export function useResponsiveStyle<Styles = object>(createStyles?: CreateStyles<Styles>): Look<Styles>;
export function useResponsiveStyle(createStyles: CreateStyles<unknown> = noStyles): Look<unknown> {
  const values = useStyleValues();
  const cached = looks.get(createStyles);
  if (cached?.values === values) return cached.look;
  const look = { ...values, styles: createStyles(values) };
  looks.set(createStyles, { values, look });
  return look;
}
