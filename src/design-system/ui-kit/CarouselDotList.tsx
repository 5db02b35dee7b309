import { lazy, Suspense } from 'react';
import type { ViewProps } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

/** Its animation library is heavy; the carousel beside it loads the same. */
const CarouselDots = lazy(() => import('./CarouselDots'));

export type CarouselDotListProps = Omit<ViewProps, 'style' | 'children'> & {
  /** The carousel's items: a dot each. */
  data: readonly unknown[];
  /** The carousel's position: 0 at the first item, fractions between two. */
  progress: SharedValue<number>;
  onPress?: (index: number) => unknown;
  /** Of a dot, in design points. */
  size?: number;
  color?: string;
  /** Of the dot whose item is shown. */
  activeColor?: string;
  containerStyle?: ViewProps['style'];
};

export const CarouselDotList = (props: CarouselDotListProps) => (
  <Suspense>
    <CarouselDots {...props} />
  </Suspense>
);
