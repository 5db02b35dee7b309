import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIsOnTop } from '@/core/useScreenStatus';
import type { ImageKey } from '@/design-system/assetRegistry';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { OverlayWindow } from '@/design-system/overlay/OverlayWindow';
import { PermissionNotice } from '@/design-system/PermissionNotice';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { usePhotoPick } from '@/design-system/usePhotoPick';
import { PhotoCamera } from '@/platform/camera';
import type { PhotoCameraHandle } from '@/platform/camera.types';
import { lifecycle } from '@/platform/lifecycle';
import type { PickedPhoto } from '@/platform/photos.types';
import { CameraGuides, captureText } from './CameraGuides';
import { VehicleInspectCameraViewFooter } from './VehicleInspectCameraViewFooter';

/** The photo that the camera takes next. */
export type InspectionCaptureTarget = {
  positionName: string;
  masking: ImageKey;
  /** The photo is taken from afar, not close up. */
  isMain: boolean;
};

type Props = {
  currentPosition: InspectionCaptureTarget;
  onClosePress: () => unknown;
  onConfirmPress: (photo: PickedPhoto) => unknown;
};

const BAR = 'rgba(17, 17, 17, 0.85)';
/** Longest edge of a photo from the album, in pixels. */
const LARGEST = 2048;

/** The photo that is to be confirmed, turned like the camera's guides for a phone held sideways. */
function Review({ photo, height }: { photo: PickedPhoto; height: number }) {
  const { windowWidth } = useKVStyles();
  const ratio = photo.width && photo.height ? photo.width / photo.height : 1;
  const width = Math.min(windowWidth * ratio, height);
  return (
    <View style={styles.middle}>
      <KVImage
        uri={photo.uri}
        width={width}
        height={windowWidth}
        resizeMode="contain"
        containerStyle={{ transform: [{ rotate: '90deg' }] }}
      />
    </View>
  );
}

/** Takes one photo after the other, or fetches it from the album. The user confirms each. */
export function VehicleInspectCameraView({ currentPosition, onClosePress, onConfirmPress }: Props) {
  const camera = useRef<PhotoCameraHandle>(null);
  const [pending, setPending] = useState<PickedPhoto>();
  const [hasFailed, setHasFailed] = useState(false);
  const [height, setHeight] = useState(0);
  const { pick, notice } = usePhotoPick('AI수리견적 서비스 이용을', LARGEST);
  const isOnTop = useIsOnTop();
  const { top } = useSafeAreaInsets();
  const { black, white } = useKVTheme();
  const { basePadding } = useKVStyles();

  // Back in the app the camera is tried again: the user may have allowed it in the phone's settings.
  useEffect(() => lifecycle.on((now) => void (now === 'active' && setHasFailed(false))), []);

  const review = (photo?: PickedPhoto) => {
    if (photo?.uri) setPending(photo);
  };
  return (
    <OverlayWindow onBack={() => void onClosePress()} label="사진 촬영">
      <View style={[styles.ground, { backgroundColor: black }]}>
        {!pending && !hasFailed && (
          <PhotoCamera
            ref={camera}
            active={isOnTop}
            onFailure={() => setHasFailed(true)}
            style={StyleSheet.absoluteFill}
          />
        )}
        <View style={[styles.top, { padding: basePadding, paddingTop: top + basePadding }]}>
          <KVIconButton icon="icon-close-24" color={white} label="닫기" onPress={onClosePress} />
        </View>
        <View style={styles.area} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
          {pending && <Review photo={pending} height={height} />}
          {!pending && !hasFailed && <CameraGuides currentPosition={currentPosition} height={height} />}
          {!pending && hasFailed && (
            <View style={[styles.middle, { gap: basePadding }]}>
              <KVText b2 weight="700" color={white} textAlign="center">
                {captureText(currentPosition)}
              </KVText>
              <KVText b4 color={white} textAlign="center">
                {'카메라를 사용할 수 없어요.\n앨범에서 사진을 선택해주세요.'}
              </KVText>
            </View>
          )}
        </View>
        <VehicleInspectCameraViewFooter
          isCaptured={!!pending}
          canCapture={!hasFailed}
          onCapturePress={() => camera.current?.takePhoto().then(review, () => {})}
          onGalleryPress={() => pick('album').then(review)}
          onRedoPress={() => setPending(undefined)}
          onConfirmPress={() => {
            if (!pending) return;
            setPending(undefined);
            onConfirmPress(pending);
          }}
        />
      </View>
      <PermissionNotice {...notice} />
    </OverlayWindow>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1 },
  top: { flexDirection: 'row', justifyContent: 'flex-end', backgroundColor: BAR },
  area: { flex: 1, overflow: 'hidden' },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
