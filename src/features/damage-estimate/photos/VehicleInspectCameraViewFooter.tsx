import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVPressable } from '@/design-system/KVPressable';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  isCaptured: boolean;
  canCapture: boolean;
  onCapturePress: () => unknown;
  onConfirmPress: () => unknown;
  onGalleryPress: () => unknown;
  onRedoPress: () => unknown;
};

function CapturePanel({ canCapture, onCapturePress, onGalleryPress }: Omit<Props, 'isCaptured'>) {
  const { white, adjustScale } = useResponsiveStyle();
  const [ringSize, discSize] = [adjustScale(70), adjustScale(58)];
  return (
    <>
      <KVIconButton icon="icon-gallery-48" size={48} color={white} label="앨범에서 선택하기" onPress={onGalleryPress} />
      <KVPressable
        accessibilityLabel="촬영하기"
        disabled={!canCapture}
        onPress={onCapturePress}
        style={{
          width: ringSize,
          height: ringSize,
          alignItems: 'center',
          justifyContent: 'center',
          borderWidth: adjustScale(3),
          borderColor: white,
          borderRadius: ringSize / 2,
          opacity: canCapture ? 1 : 0.3,
        }}
      >
        <View style={{ width: discSize, height: discSize, borderRadius: discSize / 2, backgroundColor: white }} />
      </KVPressable>
      <View style={{ width: adjustScale(48) }} />
    </>
  );
}

const ConfirmPanel = ({ onRedoPress, onConfirmPress }: Props) => (
  <>
    <KVIconButton icon="icon-redo-48" size={48} label="다시 촬영하기" onPress={onRedoPress} />
    <KVIconButton icon="icon-confirm-line-48" size={48} label="사진 사용하기" onPress={onConfirmPress} />
  </>
);

/** The buttons below the camera: to take a photo, then to use it or take it again. */
export function VehicleInspectCameraViewFooter(props: Props) {
  const { bottom } = useSafeAreaInsets();
  const { adjustScale } = useKVStyles();
  return (
    <RowView
      style={{
        height: adjustScale(116) + bottom,
        paddingBottom: bottom,
        paddingHorizontal: adjustScale(50),
        backgroundColor: 'rgba(17, 17, 17, 0.85)',
      }}
    >
      {props.isCaptured ? <ConfirmPanel {...props} /> : <CapturePanel {...props} />}
    </RowView>
  );
}
