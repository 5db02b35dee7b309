import { lazy, Suspense } from 'react';
import type { ViewProps } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

/** The dots need the animation library that loads with the first carousel. */
const CarouselDots = lazy(() => import('./CarouselDots'));

export type CarouselDotListProps = Omit<ViewProps, 'style' | 'children'> & {
  /** The carousel's items, one for each dot. */
  data: readonly unknown[];
  /** The carousel's position: 0 at the first item, fractions between two. */
  progress: SharedValue<number>;
  onPress?: (index: number) => unknown;
  /** Size of a dot in design points. */
  size?: number;
  color?: string;
  /** Colour of the shown item's dot. */
  activeColor?: string;
  containerStyle?: ViewProps['style'];
};

export const CarouselDotList = (props: CarouselDotListProps) => (
  <Suspense>
    <CarouselDots {...props} />
  </Suspense>
);
