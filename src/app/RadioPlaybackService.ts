import { audio } from '@/platform/audio';
import type { RemoteControl } from '@/platform/audio.types';

const skipBy = (step: 1 | -1) => {
  const index = (audio.activeIndex ?? 0) + step;
  return audio.activeIndex !== null && audio.queue[index] ? audio.skip(index) : undefined;
};

const handlers: { [Kind in RemoteControl['kind']]: (control: Extract<RemoteControl, { kind: Kind }>) => unknown } = {
  play: () => audio.play(),
  pause: () => audio.pause(),
  seek: ({ position }) => audio.seek(position),
  stop: () => audio.reset(),
  next: () => skipBy(1),
  previous: () => skipBy(-1),
};

/** Handles the radio's controls on lock screen, notification and headsets, also while no screen is open. */
export function RadioPlaybackService() {
  audio.on('remote', (control) => handlers[control.kind](control as never));
  audio.on('state', (state) => {
    // In a microtask, so after all other listeners: they still need the queue.
    if (state === 'ended' || state === 'stopped') queueMicrotask(() => void audio.reset());
  });
}
