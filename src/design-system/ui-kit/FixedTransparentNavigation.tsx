import { KVNavigationHeader, type KVNavigationHeaderProps } from '../KVNavigationHeader';

/** A header over the picture at the top of a page. The page scrolls underneath. */
export const FixedTransparentNavigation = ({ containerStyle, ...rest }: KVNavigationHeaderProps) => (
  <KVNavigationHeader
    color="transparent"
    iconColor="white"
    {...rest}
    containerStyle={[{ position: 'absolute', top: 0, left: 0, right: 0 }, containerStyle]}
  />
);
