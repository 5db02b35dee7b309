import { rmSync } from 'node:fs';

/** After all journeys: the build that they ran against was theirs alone. */
export default () => rmSync(`dist/journeys-${process.env.TEST_PORT}`, { recursive: true, force: true });
