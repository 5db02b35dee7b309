import { KVText, type KVTextProps } from './KVText';

/** What a page asks or tells, in large letters at its top. */
export const PageHeading = (props: KVTextProps) => <KVText dp1 weight="700" accessibilityRole="header" {...props} />;
