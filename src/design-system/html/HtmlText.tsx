import { lazy, Suspense } from 'react';
import type { HtmlBlocksProps } from './HtmlBlocks';

/** What reads HTML is heavy and few screens need it: it loads with the first text. */
const HtmlBlocks = lazy(() => import('./HtmlBlocks'));

/** An HTML text drawn as the app's own: paragraphs, lists, tables, pictures and links. Nothing in it runs. */
export const HtmlText = (props: HtmlBlocksProps) => (
  <Suspense>
    <HtmlBlocks {...props} />
  </Suspense>
);
