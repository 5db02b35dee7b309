import { render, screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet } from 'react-native';
import { KVStyles } from '../scaling';
import { baseTheme } from './baseTheme';
import { designTokens } from './designTokens';
import { Text } from './Text';
import { Styles, typography } from './typography';

test('baseTheme and designTokens have all their colours, and share the same values', () => {
  expect(Object.keys(baseTheme.color)).toHaveLength(68);
  const colours = Object.entries(designTokens.color);
  expect(colours).toHaveLength(46);
  expect(colours.filter(([, value]) => !/^#[0-9A-F]{6}$/.test(value))).toEqual([]);
  expect(designTokens.color).toMatchObject({
    primaryGreen50: '#EEFCF6',
    primaryGreen100: baseTheme.color.green100,
    secondaryBlue900: baseTheme.color.blue900,
    accentGreen500: baseTheme.color['accent-green500'],
    feedbackErrorBg: '#FEF0F0',
  });
});

test('Styles and typography keep the sizes of the window that the app started in', () => {
  const { width, height } = Dimensions.get('window');
  const initialSizes = { padding: Styles().basePadding, b3: { ...typography.b3 } };
  KVStyles().refreshBaseStyle(320, 568);
  expect(KVStyles().basePadding).toBeLessThan(initialSizes.padding);
  expect({ padding: Styles().basePadding, b3: typography.b3 }).toEqual(initialSizes);
  KVStyles().refreshBaseStyle(width, height);
});

test('Text has a default look and takes the names of tokens', () => {
  render(
    <>
      <Text>기본</Text>
      <Text size="b1" color="white" weight="bold">
        제목
      </Text>
    </>,
  );
  const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);
  expect(styleOf('기본')).toEqual({ ...typography.b3, color: '#111111', fontWeight: '400' });
  expect(styleOf('제목')).toEqual({ ...typography.b1, color: '#FFFFFF', fontWeight: '700' });
});
