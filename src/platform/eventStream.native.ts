import { fetch } from 'expo/fetch';
import type { EventStream } from './eventStream.types';
import { openStream } from './openStream';

// React Native's own `fetch` returns a reply only when it is complete.
export const eventStream: EventStream = { open: (address, headers) => openStream(fetch, address, headers) };
