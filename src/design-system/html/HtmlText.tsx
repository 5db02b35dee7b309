import { lazy, Suspense } from 'react';
import type { HtmlBlocksProps } from './HtmlBlocks';

/** The HTML parser is heavy, so it loads with the first text. */
const HtmlBlocks = lazy(() => import('./HtmlBlocks'));

/**
 * An HTML text drawn with the app's own components: paragraphs, lists, tables, pictures and links. Scripts do not run.
 */
export const HtmlText = (props: HtmlBlocksProps) => (
  <Suspense>
    <HtmlBlocks {...props} />
  </Suspense>
);
