import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIsOnTop } from '@/core/useScreenStatus';
import type { ImageKey } from '@/design-system/assetRegistry';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { OverlayWindow } from '@/design-system/overlay/OverlayWindow';
import { PermissionNotice } from '@/design-system/PermissionNotice';
import { useKVStyles } from '@/design-system/scaling';
import { useSetStatusBar } from '@/design-system/ui-kit/useSetStatusBar';
import { usePhotoPicker } from '@/design-system/usePhotoPicker';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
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
  /** The photo shows the whole part; false for a close-up. */
  isMain: boolean;
};

type Props = {
  currentPosition: InspectionCaptureTarget;
  onClosePress: () => unknown;
  onConfirmPress: (photo: PickedPhoto) => unknown;
};

const BAR_COLOR = 'rgba(17, 17, 17, 0.85)';
/** Longest edge of a photo from the album, in pixels: that of the camera's own photos. */
const MAX_EDGE = 2592;

/** A camera that has just opened refuses the first photo. */
const waitForCamera = () => new Promise((resolve) => setTimeout(resolve, 700));

const PHOTO_FAILED = {
  title: '사진을 찍지 못했어요',
  desc: '잠시 후 다시 시도해 주세요.',
  confirmTitle: '확인',
};

/** The photo that the user has to confirm, rotated like the camera's guides for a phone held sideways. */
function PhotoReview({ photo, height }: { photo: PickedPhoto; height: number }) {
  const { windowWidth } = useKVStyles();
  const ratio = photo.width && photo.height ? photo.width / photo.height : 1;
  const width = Math.min(windowWidth * ratio, height);
  return (
    <View style={styles.centered}>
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

/** Takes a photo with the camera or from the album. The user confirms it before `onConfirmPress` gets it. */
export function VehicleInspectCameraView({ currentPosition, onClosePress, onConfirmPress }: Props) {
  const cameraRef = useRef<PhotoCameraHandle>(null);
  const [pendingPhoto, setPendingPhoto] = useState<PickedPhoto>();
  const [hasFailed, setHasFailed] = useState(false);
  const [height, setHeight] = useState(0);
  const { pick, notice } = usePhotoPicker('AI수리견적 서비스 이용을', MAX_EDGE);
  const isOnTop = useIsOnTop();
  const { top } = useSafeAreaInsets();
  const { black, white, basePadding } = useResponsiveStyle();
  useSetStatusBar('light-content');

  // When the user returns to the app, the camera is tried again: it may have been allowed in the phone's settings.
  useEffect(() => lifecycle.on((state) => void (state === 'active' && setHasFailed(false))), []);

  const reviewPhoto = (photo?: PickedPhoto) => {
    if (photo?.uri) setPendingPhoto(photo);
  };
  const takePhoto = async () => {
    const take = () => cameraRef.current?.takePhoto();
    try {
      reviewPhoto(await take()?.catch(() => waitForCamera().then(take)));
    } catch {
      // Nobody misses the photo of a camera that has been closed meanwhile, or has said that it cannot be used.
      if (cameraRef.current) GlobalBaseModal.open(PHOTO_FAILED);
    }
  };
  return (
    <OverlayWindow onBack={() => void onClosePress()} label="사진 촬영">
      <View style={[styles.container, { backgroundColor: black }]}>
        {!pendingPhoto && !hasFailed && (
          <PhotoCamera
            ref={cameraRef}
            active={isOnTop}
            onFailure={() => setHasFailed(true)}
            style={StyleSheet.absoluteFill}
          />
        )}
        <View style={[styles.topBar, { padding: basePadding, paddingTop: top + basePadding }]}>
          <KVIconButton icon="icon-close-24" color={white} label="닫기" onPress={onClosePress} />
        </View>
        <View style={styles.cameraArea} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
          {pendingPhoto && <PhotoReview photo={pendingPhoto} height={height} />}
          {!pendingPhoto && !hasFailed && <CameraGuides currentPosition={currentPosition} height={height} />}
          {!pendingPhoto && hasFailed && (
            <View style={[styles.centered, { gap: basePadding }]}>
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
          isCaptured={!!pendingPhoto}
          canCapture={!hasFailed}
          onCapturePress={takePhoto}
          onGalleryPress={() => pick('album').then(reviewPhoto)}
          onRedoPress={() => setPendingPhoto(undefined)}
          onConfirmPress={() => {
            if (!pendingPhoto) return;
            setPendingPhoto(undefined);
            onConfirmPress(pendingPhoto);
          }}
        />
      </View>
      <PermissionNotice {...notice} />
    </OverlayWindow>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  topBar: { flexDirection: 'row', justifyContent: 'flex-end', backgroundColor: BAR_COLOR },
  cameraArea: { flex: 1, overflow: 'hidden' },
  centered: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
