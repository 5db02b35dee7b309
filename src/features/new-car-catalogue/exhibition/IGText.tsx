import { memo } from 'react';
import { Platform } from 'react-native';
import { KVHighlightText, type KVHighlightTextProps } from '@/design-system/KVHighlightText';
import { FONT_WEIGHT, KVText, type KVTextProps } from '@/design-system/KVText';
import { useKVStyles } from '@/design-system/scaling';
import { IG_FONT_WEIGHT } from './oswald';

/** The colour of technical data, such as "286ps". */
export const NAVY = '#00142C';

type Weight = keyof typeof IG_FONT_WEIGHT;

/** Oswald has no Korean letters. Phones fall back to their own font; a browser needs the fallback named. */
const fonts = Object.fromEntries(
  Object.entries(IG_FONT_WEIGHT).map(([weight, family]) => [
    weight,
    Platform.OS === 'web' ? `${family}, ${FONT_WEIGHT[weight as `${Weight}`]}` : family,
  ]),
) as Record<Weight, string>;

/** In design points. */
type Size = { size: number; lineHeight: number };
type IGTextProps = Omit<KVTextProps, 'size' | 'weight'> & Size & { weight?: `${Weight}` };

const useSize = ({ size, lineHeight }: Size) => {
  const { adjustScale } = useKVStyles();
  return { fontSize: adjustScale(size), lineHeight: adjustScale(lineHeight) };
};

/** Text in the promoted model's typeface. */
export const IGText = memo(function IGText({ weight = '500', size, lineHeight, style, ...rest }: IGTextProps) {
  return <KVText {...rest} style={[useSize({ size, lineHeight }), { fontFamily: fonts[weight] }, style]} />;
});

/** Text in the promoted model's typeface, with one part in another colour and weight. */
export const IGHighlightText = ({ size, lineHeight, style, ...rest }: Omit<KVHighlightTextProps, 'size'> & Size) => (
  <KVHighlightText {...rest} fonts={fonts} style={[useSize({ size, lineHeight }), style]} />
);
