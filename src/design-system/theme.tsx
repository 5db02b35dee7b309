import { createContext, type ReactNode, useContext } from 'react';
import { Appearance } from 'react-native';
import { type ColorToken, palette } from './palette';

type ThemeValue = Record<ColorToken, string> & { appearance: 'light' | 'dark'; isDark: boolean };

/** The app looks the same in both appearances, except for `white70`. */
const light: ThemeValue = { ...palette, appearance: 'light', isDark: false };
const dark: ThemeValue = { ...palette, white70: 'rgba(255, 255, 255, 0.6)', appearance: 'dark', isDark: true };

const ThemeContext = createContext(light);

/** A change of the system's appearance takes effect when the provider renders again, not at once. */
export function ThemeProvider({ children }: { children: ReactNode }) {
  const value = Appearance.getColorScheme() === 'dark' ? dark : light;
  return <ThemeContext.Provider value={value}>{children}</ThemeContext.Provider>;
}

export const useKVTheme = () => useContext(ThemeContext);
