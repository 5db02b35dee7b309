import { useQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useRef } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { usePlayer } from '@/design-system/usePlayer';
import { contentsQuery } from '../contentsQuery';
import { playEpisode, radioTracks } from './radioQueue';

/**
 * Keeps the page and the player on the same episode. A page for another episode makes the player play it. When the
 * player changes the episode, by itself or from the lock screen, the page follows.
 */
export function useEpisode({ navigation, route }: Pick<ScreenProps<'ContentsDetailRadio'>, 'navigation' | 'route'>) {
  const id = Number(route.params.id);
  const { player, state } = usePlayer();
  const list = useQuery(contentsQuery.radio());
  // The answer is not used: the request lets the server count that the episode was opened.
  useQuery(contentsQuery.detail(id));
  const episodes = list.data;
  const tracks = useMemo(() => (episodes ? radioTracks(episodes) : []), [episodes]);
  const index = tracks.findIndex((track) => track.id === String(id));
  /** The last episode that page and player had in common. */
  const agreed = useRef<number>(undefined);

  useEffect(() => {
    if (index < 0 || agreed.current === id) return;
    agreed.current = id;
    if (player.queue[player.activeIndex ?? -1]?.id !== String(id)) playEpisode(tracks, String(id));
  }, [id, index, tracks, player]);

  const show = useRef((_id: number) => {});
  show.current = (shown) => {
    agreed.current = shown;
    if (shown !== id) navigation.setParams({ id: shown });
  };
  useEffect(
    () =>
      player.on('track', ({ index: active }) => {
        const track = player.queue[active ?? -1];
        if (track && agreed.current !== undefined) show.current(Number(track.id));
      }),
    [player],
  );

  const turnTo = (place: number) => {
    const track = tracks[place];
    if (!track) return;
    show.current(Number(track.id));
    playEpisode(tracks, track.id);
  };
  // A new episode may be missing in an old list: only a list loaded since then can tell that it does not exist.
  const isUnsure = index < 0 && (list.isFetching || list.isError);
  return {
    list: { ...list, data: isUnsure ? undefined : episodes, isLoadingError: list.isError && !list.isFetching },
    episode: episodes?.find(({ contents_id }) => contents_id === id),
    track: tracks[index],
    state,
    previous: () => turnTo(index - 1),
    next: () => turnTo(index + 1),
    choose: (contentsId: number) => turnTo(tracks.findIndex((track) => track.id === String(contentsId))),
    /** Plays or pauses. If the queue is empty, it starts with the oldest episode. */
    toggle: () => {
      if (player.queue.length === 0) turnTo(0);
      else if (state === 'playing') player.pause();
      else player.play();
    },
  };
}
