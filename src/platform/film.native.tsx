import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import type { FilmViewComponent } from './film.types';

export const FilmView: FilmViewComponent = ({ uri, isPlaying, style }) => {
  const player = useVideoPlayer(uri, (made) => {
    made.loop = true;
    made.muted = true;
    // What the person listens to plays on.
    made.audioMixingMode = 'mixWithOthers';
  });
  useEffect(() => {
    if (isPlaying) player.play();
    else player.pause();
  }, [player, isPlaying]);
  return (
    <VideoView
      player={player}
      contentFit="cover"
      nativeControls={false}
      // Android's other surface does not scroll with what lies over it.
      surfaceType="textureView"
      style={style}
    />
  );
};
