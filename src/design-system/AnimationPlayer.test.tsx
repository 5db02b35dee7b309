import { render, screen } from '@testing-library/react-native';
import AnimationPlayer from './AnimationPlayer';

test('an animation plays once unless it is told to loop', () => {
  const loops = () => screen.UNSAFE_getByType('LottieAnimationView' as never).props.loop;
  render(<AnimationPlayer source={{}} />);
  expect(loops()).toBe(false);
  screen.rerender(<AnimationPlayer source={{}} loop />);
  expect(loops()).toBe(true);
});
