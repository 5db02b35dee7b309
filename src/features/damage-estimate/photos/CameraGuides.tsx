import { useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { KVImage } from '@/design-system/KVImage';
import { LiveText } from '@/design-system/LiveText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { InspectionCaptureTarget } from './VehicleInspectCameraView';

/** Width by height of the outlines, before they are rotated. */
const OUTLINE_RATIO = 2.25;

/**
 * Rotates a box so that the user sees it upright when holding the phone sideways. `rightOffset`: the distance from the
 * rotated box to the right edge of the camera area.
 */
const sidewaysStyle = (
  size: { width: number; height: number },
  areaHeight: number,
  rightOffset: number,
): ViewStyle => ({
  position: 'absolute',
  top: (areaHeight - size.height) / 2,
  right: rightOffset - (size.width - size.height) / 2,
  transform: [{ rotate: '90deg' }],
});

/** "전방을 촬영해주세요", "전방 클로즈업 촬영해주세요" */
export const captureText = ({ positionName, isMain: isWidePhoto }: InspectionCaptureTarget) =>
  `${positionName}${isWidePhoto ? '을' : ' 클로즈업'} 촬영해주세요`;

type Props = { currentPosition: InspectionCaptureTarget; height: number };

/** The name and the outline of the part to photograph, over the camera's picture. */
export function CameraGuides({ currentPosition, height }: Props) {
  const { masking, isMain: isWidePhoto } = currentPosition;
  const [textSize, setTextSize] = useState({ width: 0, height: 0 });
  const { white, adjustScale, basePadding } = useResponsiveStyle();
  const outlineWidth = height - adjustScale(56);
  const outline = { width: outlineWidth, height: outlineWidth / OUTLINE_RATIO };
  return (
    <>
      {height > 0 && (
        <KVImage
          img={isWidePhoto ? masking : 'masking-close-up'}
          width={outline.width}
          height={outline.height}
          containerStyle={sidewaysStyle(outline, height, basePadding + textSize.height + adjustScale(28))}
        />
      )}
      <View
        onLayout={({ nativeEvent: { layout } }) => setTextSize({ width: layout.width, height: layout.height })}
        style={[
          {
            paddingHorizontal: adjustScale(16),
            paddingVertical: adjustScale(8),
            borderRadius: adjustScale(8),
            backgroundColor: 'rgba(17, 17, 17, 0.7)',
          },
          sidewaysStyle(textSize, height, basePadding),
        ]}
      >
        <LiveText b5 color={white} numberOfLines={1}>
          {captureText(currentPosition)}
        </LiveText>
      </View>
    </>
  );
}
