import type { ReactNode } from 'react';

/** Turns its content clockwise without end, from 0° on; `duration`: milliseconds of one turn. */
export type TurningViewProps = { duration: number; children: ReactNode };
