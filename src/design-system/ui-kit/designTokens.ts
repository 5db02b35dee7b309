import { type ColorToken, palette } from '../palette';
import { typography } from './typography';

const HUNDREDS = [100, 200, 300, 400, 500, 600, 700, 800, 900] as const;
const STEPS = [50, ...HUNDREDS] as const;
const ACCENT_STEPS = [50, 100, 200, 300, 400, 500] as const;

/** The shades of one colour of the palette under their names in the kit: `blue50` becomes `secondaryBlue50`. */
const family = <Name extends string, Step extends number>(name: Name, from: string, steps: readonly Step[]) =>
  Object.fromEntries(steps.map((step) => [name + step, palette[`${from}${step}` as ColorToken]])) as Record<
    `${Name}${Step}`,
    string
  >;

const shadow = (y: number, blur: number) => ({ x: 0, y, blur, color: 'rgba(34, 34, 34, 0.12)' });

export const designTokens = {
  color: {
    white: palette.white,
    black: palette.black,
    ...family('gray', 'gray', STEPS),
    primaryGreen50: palette['primary-green50'],
    ...family('primaryGreen', 'green', HUNDREDS),
    ...family('accentGreen', 'accent-green', ACCENT_STEPS),
    ...family('secondaryBlue', 'blue', STEPS),
    feedbackNorBg: palette['normal-bg'],
    feedbackNorKey: palette.normal,
    feedbackSuccessBg: palette['success-bg'],
    feedbackSuccessKey: palette.success,
    feedbackErrorBg: palette['error-bg'],
    feedbackErrorKey: palette.error,
    feedbackInfoBg: palette['info-bg'],
    feedbackInfoKey: palette.info,
  },
  /** In design points, like the shadows. */
  radius: { 100: 4, 200: 8, 300: 12, 400: 20, circle: 100 },
  shadow: { 100: shadow(1, 1), 200: shadow(4, 8), 300: shadow(8, 32) },
  typography,
  gradientColor: { accentGreen: { 0: palette['primary-green500'], 100: palette['green-gradient'] } },
  fontWeight: { black: '900', bold: '700', semibold: '600', medium: '500', regular: '400' },
} as const;

export type DesignColor = keyof typeof designTokens.color;
