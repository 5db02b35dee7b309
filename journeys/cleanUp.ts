import { rmSync } from 'node:fs';

/** Runs after all journeys: deletes the build that was made for them. */
export default () => rmSync(`dist/journeys-${process.env.TEST_PORT}`, { recursive: true, force: true });
