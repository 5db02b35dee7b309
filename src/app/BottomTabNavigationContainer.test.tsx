import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { withQueryClient } from '../../test/withQueryClient';
import { BottomTabNavigationContainer } from './BottomTabNavigationContainer';

test('on iPhones a tab keeps its views, such as the chauffeur’s map, while another tab is shown', () => {
  render(
    <NavigationContainer>
      <BottomTabNavigationContainer />
    </NavigationContainer>,
    withQueryClient,
  );
  fireEvent.press(screen.getByRole('tab', { name: '더보기' }));
  expect(screen.getByRole('tab', { name: '더보기' })).toBeSelected();
  // React Native for iOS deletes the views of whatever has this style.
  const hidden = screen.UNSAFE_root.findAll(({ props }) => StyleSheet.flatten(props.style)?.display === 'none');
  expect(hidden).toHaveLength(0);
});
