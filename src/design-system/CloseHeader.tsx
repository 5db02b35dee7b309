import { KVNavigationHeader, type KVNavigationHeaderProps } from './KVNavigationHeader';
import { KVNavigationToTopButton } from './KVNavigationToTopButton';

/** The longest title, in letters, for which the largest size has room on narrow phones. */
const MAX_LARGE_TITLE_LENGTH = 13;

/** The header of a page that is only read: a title, and a cross in place of the arrow. */
export const CloseHeader = (props: KVNavigationHeaderProps) => (
  <KVNavigationHeader
    {...props}
    hasGoBack={false}
    titlePadding={52}
    titleSize={(props.options?.title ?? '').length > MAX_LARGE_TITLE_LENGTH ? 'b3' : 'hs'}
    rightComponent={<KVNavigationToTopButton onPress={props.navigation.goBack} />}
  />
);
