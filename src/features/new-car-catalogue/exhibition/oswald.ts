import { Oswald_400Regular } from '@expo-google-fonts/oswald/400Regular';
import { Oswald_500Medium } from '@expo-google-fonts/oswald/500Medium';
import { Oswald_600SemiBold } from '@expo-google-fonts/oswald/600SemiBold';
import { Oswald_700Bold } from '@expo-google-fonts/oswald/700Bold';
import { useFonts } from 'expo-font';

/** The promoted model's typeface, by weight. */
export const IG_FONT_WEIGHT = {
  400: 'Oswald-Regular',
  500: 'Oswald-Medium',
  600: 'Oswald-SemiBold',
  700: 'Oswald-Bold',
} as const;

const FACES = {
  [IG_FONT_WEIGHT[400]]: Oswald_400Regular,
  [IG_FONT_WEIGHT[500]]: Oswald_500Medium,
  [IG_FONT_WEIGHT[600]]: Oswald_600SemiBold,
  [IG_FONT_WEIGHT[700]]: Oswald_700Bold,
};

/** True once the typeface has loaded or failed to load; then the system's font stands in. */
export function useOswald() {
  const [areLoaded, error] = useFonts(FACES);
  return areLoaded || error !== null;
}
