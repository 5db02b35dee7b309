import { View } from 'react-native';
import { joinTexts, modelYearText } from '@/core/format';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { NewCarImmediatelyLabel, type NewCarLabelItem } from './NewCarImmediatelyLabel';

type Props = {
  modelName: string;
  gradeName: string;
  year?: number | string | null;
  modelImgPath: string;
  brandImgPath: string;
  labelData?: readonly NewCarLabelItem[];
  isBrandIcon?: boolean;
};

/** The car of a request in a list, with a few of its properties. */
export function NewCarMatchingCarInfo(props: Props) {
  const { modelName, gradeName, year, modelImgPath, brandImgPath, labelData, isBrandIcon } = props;
  const { gray700, adjustScale } = useResponsiveStyle();
  const logoSize = adjustScale(20);
  return (
    <View style={{ gap: adjustScale(12) }}>
      <RowView gap={12}>
        <View style={{ flex: 1, gap: adjustScale(4) }}>
          <RowView gap={6} justifyContent="flex-start">
            {isBrandIcon && <KVImage uri={brandImgPath} width={logoSize} height={logoSize} resizeMode="contain" />}
            <KVText b2 weight="600" numberOfLines={1} containerStyle={{ flexShrink: 1 }}>
              {modelName}
            </KVText>
          </RowView>
          <KVText b4 color={gray700} numberOfLines={2}>
            {joinTexts(modelYearText(year), gradeName)}
          </KVText>
        </View>
        <KVImage uri={modelImgPath} width={adjustScale(100)} height={adjustScale(60)} resizeMode="contain" />
      </RowView>
      {labelData && (
        <View style={{ gap: adjustScale(4) }}>
          {labelData.map((label) => (
            <NewCarImmediatelyLabel key={label.title} {...label} />
          ))}
        </View>
      )}
    </View>
  );
}
