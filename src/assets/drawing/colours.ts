/** The app's colours, and a few that only pictures use. */
export const tone = {
  ink: '#111111',
  dark: '#374151',
  slate: '#6B7280',
  gray: '#9CA2AF',
  pale: '#C3C7D0',
  mist: '#EBECF0',
  white: '#FFFFFF',
  green: '#00BF6F',
  blue: '#0084FF',
  red: '#F2555A',
  yellow: '#FFC533',
  orange: '#F97316',
  rose: '#F43F5E',
};
export type Tone = keyof typeof tone;

/** Pairs of a pale background and a strong colour that is readable on it. */
export const hues = {
  green: ['#E6FAF1', '#00A862'],
  blue: ['#E8F3FF', '#1479E6'],
  amber: ['#FFF3DC', '#E08600'],
  rose: ['#FEECEF', '#E5486A'],
  violet: ['#F0EDFF', '#7156DB'],
  teal: ['#E2F7F8', '#0E98A6'],
  slate: ['#EEF0F4', '#5B6472'],
} as const;
export type Hue = keyof typeof hues;

/** A mix of two colours: 0 is the first, 1 the second. */
export const mix = (from: string, to: string, part: number) => {
  const channel = (colour: string, at: number) => Number.parseInt(colour.slice(at, at + 2), 16);
  const mixed = [1, 3, 5].map((at) => Math.round(channel(from, at) * (1 - part) + channel(to, at) * part));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
};
