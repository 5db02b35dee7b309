import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useWrite } from '@/api/useWrite';
import { closeAllScreens, push, type ScreenProps } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { KVLoadingModal } from '@/design-system/KVLoadingModal';
import { KVText } from '@/design-system/KVText';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { submitInspectImages } from '../inspectionWrites';
import { imageItems, shotsOf } from './capturedParts';
import { useCaptureSequence } from './useCaptureSequence';
import { useInspectionPhotos } from './useInspectionPhotos';
import { VehicleInspectCameraView } from './VehicleInspectCameraView';
import { VehicleInspectPartIconList } from './VehicleInspectPartIconList';
import { VehicleInspectPictureList } from './VehicleInspectPictureList';

/** Takes the photos of the damaged car, shows them for corrections, and hands them in. */
export default function VehicleInspectTakePictureScreen({ route }: ScreenProps<'VehicleInspectTakePicture'>) {
  const { parts, hasFailed, addPhoto, removePhoto, retryUpload } = useInspectionPhotos(route.params.positions);
  const { shot, closeCamera, openCamera, captureNext } = useCaptureSequence(shotsOf(parts));
  const { write, isWriting } = useWrite(submitInspectImages);
  const [highlightedPartId, setHighlightedPartId] = useState(parts[0]?.position.id);
  const scrollRef = useRef<ScrollView>(null);
  /** Heights of the heading and of a part's section, in points. All sections are equally high. */
  const heights = useRef({ heading: 0, section: 0 });
  const { adjustScale, basePadding } = useKVStyles();
  const items = imageItems(parts);
  const part = parts.find(({ position }) => position.id === shot?.id);
  const photoActions = { capture: openCamera, remove: removePhoto, retry: retryUpload };
  const finish = () => {
    closeAllScreens();
    push('VehicleInspectProceeding');
  };
  return (
    <SubScreenView>
      <ScrollView ref={scrollRef} stickyHeaderIndices={[1]} contentContainerStyle={{ paddingBottom: adjustScale(24) }}>
        <View
          onLayout={({ nativeEvent }) => {
            heights.current.heading = nativeEvent.layout.height;
          }}
          style={{ padding: basePadding, gap: adjustScale(8) }}
        >
          <KVText dp1 weight="700" accessibilityRole="header">
            촬영한 사진을 확인해주세요
          </KVText>
          <KVText b4 weight="400">
            제출한 뒤에는 수정할 수 없어요.
          </KVText>
        </View>
        <VehicleInspectPartIconList
          selectedPositions={parts}
          selected={highlightedPartId}
          onIconPress={(id, index) => {
            setHighlightedPartId(id);
            const { heading, section } = heights.current;
            scrollRef.current?.scrollTo({ y: index * section + heading, animated: true });
          }}
        />
        <View>
          <VehicleInspectPictureList
            positions={parts}
            hasFailed={hasFailed}
            onSectionLayout={(height) => {
              // The margins above and below the section count too.
              heights.current.section = height + adjustScale(16);
            }}
            onImageControlPress={(pressedShot, action) => photoActions[action](pressedShot)}
          />
        </View>
      </ScrollView>
      <KVButton
        text="제출하기"
        isIrreversible
        disabled={!items}
        onPress={() => items && write(items, { onSuccess: finish })}
      />
      {/* `onBack={false}`: a user who left while the photos are handed in would have to take them all again. */}
      <KVLoadingModal visible={isWriting} onBack={false} />
      {part && shot && (
        <VehicleInspectCameraView
          currentPosition={{
            positionName: part.position.name,
            masking: part.position.masking,
            // Not the part's `isMain`: the camera means the wide photo, which every part needs.
            isMain: shot.kind === 'wide',
          }}
          onClosePress={closeCamera}
          onConfirmPress={(photo) => {
            addPhoto(shot, photo);
            captureNext();
          }}
        />
      )}
    </SubScreenView>
  );
}
