import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  brandName: string;
  modelName: string;
  /** The year and the grade. */
  gradeName: string;
  modelImgPath?: string;
  /** Draws the car pale, while its colour is undecided. */
  isImageOpacity: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A large picture of the car with its names. */
export function NewCarDomesticCarInfo(props: Props) {
  const { brandName, modelName, gradeName, modelImgPath, isImageOpacity, containerStyle } = props;
  const { gray500, gray700, adjustScale } = useResponsiveStyle();
  return (
    <View style={[{ gap: adjustScale(2) }, containerStyle]}>
      <KVImage
        uri={modelImgPath}
        img="new-car-default-car"
        width={adjustScale(250)}
        aspectRatio={5 / 3}
        resizeMode="contain"
        style={{ opacity: isImageOpacity ? 0.5 : 1 }}
        containerStyle={{ alignSelf: 'center' }}
      />
      <KVText b5 color={gray500}>
        {brandName}
      </KVText>
      <KVText b2 weight="700">
        {modelName}
      </KVText>
      <KVText b5 color={gray700} numberOfLines={2} ellipsizeMode="tail">
        {gradeName}
      </KVText>
    </View>
  );
}
