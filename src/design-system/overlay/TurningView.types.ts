import type { ReactNode } from 'react';

/** Content that keeps turning clockwise; `duration`: milliseconds of one turn. */
export type TurningViewProps = { duration: number; children: ReactNode };
