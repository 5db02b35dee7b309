import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { KVImage } from '@/design-system/KVImage';
import { useKVTheme } from '@/design-system/theme';
import { GrenadierSummaryTitle } from '../GrenadierSummaryTitle';
import { exhibitionFile } from '../media';

export const KoreaPack = memo(function KoreaPack() {
  const { white, gray50 } = useKVTheme();
  return (
    <LinearGradient colors={[white, gray50]}>
      <GrenadierSummaryTitle
        title={'STATION WAGON:\nGRENADIER\nKOREA PACK'}
        desc="한국 고객이 가장 많이 찾는 옵션을 한데 모았습니다. 도심 출퇴근부터 주말 오프로드까지 한 대로 즐기세요."
      />
      <KVImage uri={exhibitionFile('korea-pack-1.png')} fullWidth aspectRatio={3 / 4} resizeMode="contain" />
    </LinearGradient>
  );
});
