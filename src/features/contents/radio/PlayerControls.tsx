import { useState } from 'react';
import { KVIconButton } from '@/design-system/KVIconButton';
import { RowView } from '@/design-system/RowView';
import { usePlayer } from '@/design-system/usePlayer';

type Props = {
  isPlaying: boolean;
  onToggle: () => unknown;
  onPrevious: () => unknown;
  onNext: () => unknown;
  onPlaylist: () => unknown;
};

export function PlayerControls({ isPlaying, onToggle, onPrevious, onNext, onPlaylist }: Props) {
  const { player } = usePlayer();
  const [volume, setVolume] = useState(player.volume);
  const toggleMute = () => {
    const newVolume = volume === 0 ? 1 : 0;
    setVolume(newVolume);
    return player.setVolume(newVolume);
  };
  return (
    <RowView>
      <KVIconButton
        icon={volume > 0 ? 'icon-player-volume-max-24' : 'icon-player-volume-mute-24'}
        label={volume > 0 ? '소리 끄기' : '소리 켜기'}
        onPress={toggleMute}
      />
      <RowView gap={28}>
        <KVIconButton icon="icon-player-skip-back-24" label="이전 에피소드" onPress={onPrevious} />
        <KVIconButton
          icon={isPlaying ? 'icon-player-stop-48' : 'icon-player-play-48'}
          size={48}
          label={isPlaying ? '일시정지' : '재생'}
          onPress={onToggle}
        />
        <KVIconButton icon="icon-player-skip-forward-24" label="다음 에피소드" onPress={onNext} />
      </RowView>
      <KVIconButton icon="icon-player-list-24" label="재생목록" onPress={onPlaylist} />
    </RowView>
  );
}
