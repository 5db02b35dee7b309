import type { AudioState, Track } from '@/platform/audio.types';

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

const track = (id: string): Track => ({ id, url: `https://radio.example/${id} 회.mp3`, title: id, artist: '' });
const playingReport = (index: number, position = 0): Report => ({ state: 'playing', index, position, duration: 60 });

test('the app follows the phone’s player, and empties the queue after the last track or a stop', async () => {
  RadioPlaybackService();
  const events: unknown[] = [];
  audio.on('track', ({ index }) => events.push(`track ${index}`));
  audio.on('state', (state) => events.push(state));

  for (const endState of ['ended', 'stopped'] as const) {
    events.length = 0;
    await audio.add([track('1'), track('2')]);
    for (const report of [
      playingReport(0),
      playingReport(0, 1),
      playingReport(1),
      { ...playingReport(1, 60), state: endState },
    ])
      mockReport(report);
    await Promise.resolve();
    // A late report about the old queue.
    mockReport(playingReport(1, 61));
    // The first track, with the index 0, is the active one from the start.
    expect(events).toEqual(['playing', 'track 1', endState, 'track null', 'none']);
    expect([audio.queue, audio.activeIndex, audio.state]).toEqual([[], null, 'none']);
  }
  expect(mockQueue.reset).toHaveBeenCalledTimes(2);
});

test('Hangul and blanks in a track’s address are encoded for the phone’s player', async () => {
  await audio.add([track('1')]);
  expect(mockQueue.add).toHaveBeenLastCalledWith([
    expect.objectContaining({ url: 'https://radio.example/1%20%ED%9A%8C.mp3' }),
  ]);
});
