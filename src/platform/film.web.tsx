import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { FilmViewComponent } from './film.types';

export const FilmView: FilmViewComponent = ({ uri, isPlaying, style }) => {
  const film = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    // Browsers may refuse to play, to save data or power: then the film's first picture stays.
    if (isPlaying) film.current?.play().catch(() => {});
    else film.current?.pause();
  }, [isPlaying]);
  return (
    <View style={style}>
      <video
        ref={film}
        src={uri}
        loop
        muted
        playsInline
        aria-hidden
        style={{ width: '100%', height: '100%', objectFit: 'cover' }}
      />
    </View>
  );
};
