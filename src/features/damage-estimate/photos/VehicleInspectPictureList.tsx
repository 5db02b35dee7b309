import { View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { type CapturedPart, PHOTO_FIELDS, photoKindsOf, type Shot } from './capturedParts';
import { VehicleInspectPictureCard } from './VehicleInspectPictureCard';

type Props = {
  positions: readonly CapturedPart[];
  hasFailed: (shot: Shot) => boolean;
  onImageControlPress: (shot: Shot, action: 'capture' | 'remove' | 'retry') => unknown;
  /** Called with the height of the first part's section; the other sections are as high. */
  onSectionLayout: (height: number) => unknown;
};

/** The photos in a section for each part. */
export function VehicleInspectPictureList({ positions, hasFailed, onImageControlPress, onSectionLayout }: Props) {
  const { adjustScale, basePadding } = useKVStyles();
  return positions.map((part, index) => {
    const { id, name } = part.position;
    return (
      <View
        key={id}
        onLayout={index === 0 ? ({ nativeEvent }) => onSectionLayout(nativeEvent.layout.height) : undefined}
        style={{ marginVertical: adjustScale(8), paddingHorizontal: basePadding, gap: adjustScale(12) }}
      >
        <KVText b3 weight="600">
          {name}
        </KVText>
        <RowView gap={12} justifyContent="flex-start">
          {photoKindsOf(part).map((kind) => {
            const shot = { id, kind };
            const isCloseUp = kind === 'closeUp';
            const { localPath, uploadedUrl } = PHOTO_FIELDS[kind];
            return (
              <VehicleInspectPictureCard
                key={kind}
                label={isCloseUp ? `${name} 클로즈업` : name}
                imagePath={part[localPath]}
                isCloseUp={isCloseUp}
                isUploaded={!!part[uploadedUrl]}
                hasFailed={hasFailed(shot)}
                onCapturePress={() => onImageControlPress(shot, 'capture')}
                onRemovePress={() => onImageControlPress(shot, 'remove')}
                onRetryPress={() => onImageControlPress(shot, 'retry')}
              />
            );
          })}
          {/* Empty space beside a single photo, which would otherwise be wider than the others. */}
          {!part.isMain && <View style={{ flex: 1, maxWidth: adjustScale(160) }} />}
        </RowView>
      </View>
    );
  });
}
