import { View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { type CapturedPart, FIELDS, kindsOf, type Shot } from './capturedParts';
import { VehicleInspectPictureCard } from './VehicleInspectPictureCard';

type Props = {
  positions: readonly CapturedPart[];
  hasFailed: (shot: Shot) => boolean;
  onImageControlPress: (shot: Shot, action: 'capture' | 'remove' | 'retry') => unknown;
  /** Gets the height of the first part's section. */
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
        <RowView gap={12}>
          {kindsOf(part).map((kind) => {
            const shot = { id, kind };
            const isCloseUp = kind === 'closeUp';
            const { picture, link } = FIELDS[kind];
            return (
              <VehicleInspectPictureCard
                key={kind}
                label={isCloseUp ? `${name} 클로즈업` : name}
                imagePath={part[picture]}
                isCloseUp={isCloseUp}
                isUploaded={!!part[link]}
                hasFailed={hasFailed(shot)}
                onCapturePress={() => onImageControlPress(shot, 'capture')}
                onRemovePress={() => onImageControlPress(shot, 'remove')}
                onRetryPress={() => onImageControlPress(shot, 'retry')}
              />
            );
          })}
          {/* An empty place beside a single photo, which would otherwise be wider than the others. */}
          {!part.isMain && <View style={{ flex: 1, maxWidth: adjustScale(160) }} />}
        </RowView>
      </View>
    );
  });
}
