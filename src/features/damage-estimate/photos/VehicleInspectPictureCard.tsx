import { StyleSheet, View } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { Loading } from '@/design-system/Loading';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  /** Name of the part, for screen readers. */
  label: string;
  imagePath: string;
  isCloseUp?: boolean;
  isUploaded: boolean;
  /** Whether the upload has failed. */
  hasFailed: boolean;
  onCapturePress: () => unknown;
  onRemovePress: () => unknown;
  onRetryPress: () => unknown;
};

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    card: {
      flex: 1,
      maxWidth: adjustScale(160),
      aspectRatio: 4 / 3,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: adjustScale(4),
      overflow: 'hidden',
    },
    remove: { position: 'absolute', top: adjustScale(6), right: adjustScale(6) },
    photoOverlay: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  }) as const;

/** One photo of a part, or the button to take it. */
export function VehicleInspectPictureCard(props: Props) {
  const { label, imagePath, isCloseUp, isUploaded, hasFailed, onCapturePress, onRemovePress, onRetryPress } = props;
  const { styles, black50, gray50, gray300, white } = useResponsiveStyle(createStyles);
  if (!imagePath) {
    return (
      <KVPressable
        accessibilityLabel={`${label} 촬영하기`}
        onPress={onCapturePress}
        style={[styles.card, { backgroundColor: gray50 }]}
      >
        <KVIcon icon="icon-car-plus-48" size={48} />
        {isCloseUp && (
          <KVText dt1 weight="400" color={gray300}>
            클로즈업
          </KVText>
        )}
      </KVPressable>
    );
  }
  return (
    <View style={[styles.card, { backgroundColor: gray50 }]}>
      <KVImage
        uri={imagePath}
        resizeMode="cover"
        accessibilityLabel={`${label} 사진`}
        containerStyle={StyleSheet.absoluteFill}
        style={StyleSheet.absoluteFill}
      />
      {!isUploaded && !hasFailed && <Loading size={32} style={[styles.photoOverlay, { backgroundColor: black50 }]} />}
      {hasFailed && (
        <KVPressable
          accessibilityLabel={`${label} 사진 다시 올리기`}
          onPress={onRetryPress}
          style={[styles.photoOverlay, { backgroundColor: black50 }]}
        >
          <KVText b5 weight="600" color={white} textAlign="center">
            {'올리지 못했어요\n다시 시도'}
          </KVText>
        </KVPressable>
      )}
      <KVIconButton
        icon="icon-close-circle-24"
        label={`${label} 사진 삭제`}
        isIrreversible
        onPress={onRemovePress}
        style={styles.remove}
      />
    </View>
  );
}
