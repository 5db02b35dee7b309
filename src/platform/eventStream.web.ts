import type { EventStream } from './eventStream.types';
import { openStream } from './openStream';

export const eventStream: EventStream = { open: (address, headers) => openStream(window.fetch, address, headers) };
