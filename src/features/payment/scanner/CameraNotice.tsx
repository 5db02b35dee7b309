import { View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { useKVTheme } from '@/design-system/theme';
import { Button } from '@/design-system/ui-kit';
import { links } from '@/platform/links';

const centredStyle = { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20 } as const;

/** Tells the user why there is no camera picture. */
export function CameraNotice({ cameraState }: { cameraState: 'missing' | 'refused' }) {
  const { white } = useKVTheme();
  return (
    <View style={centredStyle}>
      <KVText b3 weight="600" color={white} textAlign="center">
        {cameraState === 'missing'
          ? '카메라를 사용할 수 없어요\n카드 정보를 직접 입력해 주세요'
          : '카드 스캔을 위해\n카메라 권한을 허용해 주세요'}
      </KVText>
      {cameraState === 'refused' && (
        <Button size={40} text="허용하기" onPress={links.openSettings} containerStyle={{ paddingHorizontal: 20 }} />
      )}
    </View>
  );
}
