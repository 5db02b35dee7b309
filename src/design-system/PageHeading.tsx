import { KVText, type KVTextProps } from './KVText';

/** The question or title at the top of a page, in large letters. */
export const PageHeading = (props: KVTextProps) => <KVText dp1 weight="700" accessibilityRole="header" {...props} />;
