import type { AudioState, Track } from '@/platform/audio.types';
import { SYSTEMS } from '../../test/systems';

type Report = { state: AudioState; index: number; position: number; duration: number };

let mockReport: (report: Report) => void;
const mockQueue = {
  addListener: (_name: string, listener: typeof mockReport) => {
    mockReport = listener;
  },
  add: jest.fn(async () => {}),
  reset: jest.fn(async () => {}),
};
jest.mock('expo', () => ({ requireOptionalNativeModule: () => mockQueue }));

const { audio } = require('@/platform/audio') as typeof import('@/platform/audio');
const { RadioPlaybackService } = require('./RadioPlaybackService') as typeof import('./RadioPlaybackService');

RadioPlaybackService();

const track = (id: string): Track => ({ id, url: `https://radio.example/${id} 회.mp3`, title: id, artist: '' });
const report = (state: AudioState, index: number, position = 0, duration = 60): Report => ({
  state,
  index,
  position,
  duration,
});

/** What `AudioQueueModule.kt` and `TrackQueue.swift` report while a queue of two tracks plays. */
const playback = {
  android: [
    report('loading', 0, 0, 0),
    report('buffering', 0, 0, 0),
    report('playing', 0),
    report('playing', 0, 1),
    // The next track is loaded before this one ends.
    report('playing', 1),
  ],
  ios: [
    report('loading', 0, 0, 0),
    report('buffering', 0, 0, 0),
    report('playing', 0),
    report('playing', 0, 1),
    // The player pauses at each end.
    report('paused', 0, 60),
    report('loading', 1, 0, 0),
    report('playing', 1),
  ],
};

test.each(SYSTEMS.flatMap((system) => (['ended', 'stopped'] as const).map((end) => [system, end] as const)))(
  'on %s the app follows the player through the queue, and empties it when the player has %s',
  async (system, end) => {
    const events: unknown[] = [];
    const unsubscribers = [
      audio.on('track', ({ index }) => events.push(`track ${index}`)),
      audio.on('state', (state) => [end, 'none'].includes(state) && events.push(state)),
    ];
    mockQueue.reset.mockClear();
    await audio.add([track('1'), track('2')]);
    for (const each of [...playback[system], report(end, 1, 60)]) mockReport(each);
    await Promise.resolve();
    // A late report about the old queue.
    mockReport(report('playing', 1, 61));
    for (const unsubscribe of unsubscribers) unsubscribe();
    // The first track, with the index 0, is the active one from the start.
    expect(events).toEqual(['track 1', end, 'track null', 'none']);
    expect([audio.queue, audio.activeIndex, audio.state]).toEqual([[], null, 'none']);
    expect(mockQueue.reset).toHaveBeenCalledTimes(1);
  },
);

test('Hangul and blanks in a track’s address are encoded for the phone’s player', async () => {
  await audio.add([track('1')]);
  expect(mockQueue.add).toHaveBeenLastCalledWith([
    expect.objectContaining({ url: 'https://radio.example/1%20%ED%9A%8C.mp3' }),
  ]);
});
