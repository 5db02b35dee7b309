import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { KVHighlightText } from './KVHighlightText';

test.each([
  ['아반떼 하이브리드', '하이', '아반떼 [하이]브리드'],
  ['K5 k5', 'k5', '[K5] [k5]'],
  ['투싼 (NX4)', '(', '투싼 [(]NX4)'],
  ['1.6 터보', '.', '1[.]6 터보'],
  ['a\\b|c', '\\b|', 'a[\\b|]c'],
  ['왜?', '*', '왜?'],
  ['전기차', '', '전기차'],
])('in "%s" the keyword "%s" is marked: %s', (text, highlightText, marked) => {
  render(<KVHighlightText text={text} highlightText={highlightText} highlightColor="red" weight="400" />);
  const spans = screen.root.findAll(({ type, props }) => String(type) === 'Text' && typeof props.children === 'string');
  const flatStyle = (style: object) => StyleSheet.flatten(style) as { color: string; fontFamily: string };
  const renderedPieces = spans.map(({ props }) =>
    flatStyle(props.style).color === 'red' ? `[${props.children}]` : props.children,
  );
  expect(renderedPieces.join('')).toBe(marked);
  expect(spans.map(({ props }) => flatStyle(props.style).fontFamily)).toEqual(spans.map(() => 'Pretendard-Regular'));
});
