import type { EventStream } from './eventStream.types';
import { openStream } from './openStream';

export const eventStream: EventStream = {
  open: (address, headers) => openStream((...call) => window.fetch(...call), address, headers),
};
