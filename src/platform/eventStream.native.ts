import { fetch } from 'expo/fetch';
import type { EventStream } from './eventStream.types';
import { openStream } from './openStream';

// React Native's own `fetch` hands a reply over only when it is complete.
export const eventStream: EventStream = { open: (address, headers) => openStream(fetch, address, headers) };
