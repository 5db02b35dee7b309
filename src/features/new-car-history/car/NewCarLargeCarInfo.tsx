import { type StyleProp, View, type ViewStyle } from 'react-native';
import { joinTexts, modelYearText } from '@/core/format';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  brandImgPath: string;
  gradeName: string;
  year: string;
  modelImgPath: string;
  modelName: string;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The car of a request in large, at the top of its screen. */
export function NewCarLargeCarInfo(props: Props) {
  const { brandImgPath, gradeName, year, modelImgPath, modelName, containerStyle } = props;
  const { gray700, adjustScale } = useResponsiveStyle();
  const logoSize = adjustScale(24);
  return (
    <View style={containerStyle}>
      <KVImage
        uri={modelImgPath}
        width={adjustScale(200)}
        height={adjustScale(120)}
        resizeMode="contain"
        containerStyle={{ alignSelf: 'center' }}
      />
      <RowView justifyContent="flex-start" gap={8} style={{ marginTop: adjustScale(16) }}>
        <KVImage uri={brandImgPath} width={logoSize} height={logoSize} resizeMode="contain" />
        <KVText b2 weight="700" containerStyle={{ flexShrink: 1 }}>
          {modelName}
        </KVText>
      </RowView>
      <KVText b5 color={gray700} numberOfLines={2} ellipsizeMode="tail" containerStyle={{ marginTop: adjustScale(4) }}>
        {joinTexts(modelYearText(year), gradeName)}
      </KVText>
    </View>
  );
}
