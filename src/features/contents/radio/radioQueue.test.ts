import type { ContentsItem } from '@/api/rest/contents.types';

/** The parts of a phone's player that the queue uses. */
const mockPlayer = {
  addListener: jest.fn(),
  add: jest.fn(async () => {}),
  reset: jest.fn(async () => {}),
  play: jest.fn(async () => {}),
  skip: jest.fn(async (index: number) => {
    const [[, reportToApp]] = mockPlayer.addListener.mock.calls as [[string, (report: object) => void]];
    reportToApp({ state: 'playing', index, position: 0, duration: 60 });
  }),
};
jest.mock('expo', () => ({ requireOptionalNativeModule: () => mockPlayer }));

const { audio } = require('@/platform/audio') as typeof import('@/platform/audio');
const { playEpisode, radioTracks } = require('./radioQueue') as typeof import('./radioQueue');

const episode = (contents_id: number) => ({ contents_id, title: `${contents_id}회`, thumbnail: '' }) as ContentsItem;
const tracksOf = (...ids: number[]) => radioTracks(ids.map(episode));
const playingId = () => audio.queue[audio.activeIndex ?? -1]?.id;

test('the queue is filled once, oldest episode first, and again only when the list has changed', async () => {
  const tracks = tracksOf(9, 8, 7);
  await Promise.all([playEpisode(tracks, '9'), playEpisode(tracks, '7'), playEpisode(tracks, '8')]);
  expect([audio.queue.map(({ id }) => id), playingId()]).toEqual([['7', '8', '9'], '8']);
  await playEpisode(tracks, '9');
  expect([playingId(), mockPlayer.add.mock.calls.length]).toEqual(['9', 1]);

  // Episode 9 now has the index that 8 had: the old queue would play 8.
  await playEpisode(tracksOf(10, 9, 7), '9');
  expect([audio.queue.map(({ id }) => id), playingId()]).toEqual([['7', '9', '10'], '9']);
  expect(mockPlayer.reset).toHaveBeenCalledTimes(1);
});
