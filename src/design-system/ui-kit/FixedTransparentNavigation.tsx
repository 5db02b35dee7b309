import { KVNavigationHeader, type KVNavigationHeaderProps } from '../KVNavigationHeader';
import { useSetStatusBar } from './useSetStatusBar';

/** A header over the picture at the top of a page. The page scrolls underneath. */
export function FixedTransparentNavigation({ containerStyle, iconColor = 'white', ...rest }: KVNavigationHeaderProps) {
  // The clock lies over the picture too.
  useSetStatusBar(iconColor === 'white' ? 'light-content' : 'dark-content');
  return (
    <KVNavigationHeader
      color="transparent"
      iconColor={iconColor}
      {...rest}
      containerStyle={[{ position: 'absolute', top: 0, left: 0, right: 0 }, containerStyle]}
    />
  );
}
