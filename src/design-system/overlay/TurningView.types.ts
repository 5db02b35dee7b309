import type { ReactNode } from 'react';

/** `TurningView` keeps its content turning clockwise; `duration`: milliseconds of one turn. */
export type TurningViewProps = { duration: number; children: ReactNode };
