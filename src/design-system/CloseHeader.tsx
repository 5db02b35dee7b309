import { KVNavigationHeader, type KVNavigationHeaderProps } from './KVNavigationHeader';
import { KVNavigationToTopButton } from './KVNavigationToTopButton';

/** Letters that the largest size has room for on the narrower phones. */
const SHORT = 13;

/** Of a page that is only read: a title, and a cross that leaves it in place of the arrow. */
export const CloseHeader = (props: KVNavigationHeaderProps) => (
  <KVNavigationHeader
    {...props}
    hasGoBack={false}
    titlePadding={52}
    titleSize={(props.options.title ?? '').length > SHORT ? 'b3' : 'hs'}
    rightComponent={<KVNavigationToTopButton onPress={props.navigation.goBack} />}
  />
);
