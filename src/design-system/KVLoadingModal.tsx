import { View } from 'react-native';
import { KVText } from './KVText';
import { TurningSpinner } from './Loading';
import { OverlayWindow } from './overlay/OverlayWindow';
import { useKVStyles } from './scaling';
import { useKVTheme } from './theme';

type Props = {
  visible: boolean;
  desc?: string;
  /** The back key's job meanwhile; without it the key does nothing. */
  onBack?: () => void;
};

/** Takes every touch while a request runs that the user must wait for. Its owner ends it, also when that fails. */
export function KVLoadingModal({ visible, desc, onBack }: Props) {
  const theme = useKVTheme();
  const { adjustScale, basePadding } = useKVStyles();
  if (!visible) return null;
  return (
    <OverlayWindow onBack={onBack} label={desc || '불러오는 중'}>
      <View
        style={{
          flex: 1,
          alignItems: 'center',
          justifyContent: 'center',
          gap: adjustScale(16),
          paddingHorizontal: basePadding,
          backgroundColor: theme.black50,
        }}
      >
        <TurningSpinner />
        {!!desc && (
          <KVText color={theme.white} textAlign="center">
            {desc}
          </KVText>
        )}
      </View>
    </OverlayWindow>
  );
}
