import { type StyleProp, View, type ViewStyle } from 'react-native';
import { formatTwoYear, joinTexts, modelYearText } from '@/core/format';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { type ChosenColor, NewCarSelectColorList } from './NewCarSelectColorList';

type Props = {
  brandName: string;
  modelItem: { model_name: string; model_img_path?: string };
  gradeItem?: { year?: number | string | null; grade_name: string };
  /** The car in the chosen colour, in place of the model's picture. */
  externalColorCarImg?: string | null;
  externalColor?: ChosenColor;
  internalColor?: string;
  /** Shows the free package of a domestic car. */
  hasBenefit?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

function Benefit() {
  const { info, 'info-bg': background, adjustScale } = useResponsiveStyle();
  return (
    <RowView
      justifyContent="flex-start"
      gap={8}
      style={{ padding: adjustScale(12), borderRadius: adjustScale(8), backgroundColor: background }}
    >
      <KVText dt1 weight="700" color={info}>
        혜택
      </KVText>
      <KVText dt1 containerStyle={{ flexShrink: 1 }}>
        틴팅 + 블랙박스 + PPF4종 + 유리막 코팅 등 신차 패키지
      </KVText>
    </RowView>
  );
}

/** The car that the user has chosen so far. */
export function NewCarSelectedModelCard(props: Props) {
  const { brandName, modelItem, gradeItem, externalColorCarImg, externalColor, internalColor } = props;
  const { gray500, gray700, white, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <View style={[{ gap: adjustScale(16), padding: basePadding, backgroundColor: white }, props.containerStyle]}>
      <RowView gap={16}>
        <View style={{ flex: 1, gap: adjustScale(2) }}>
          <KVText dt1 color={gray500}>
            {brandName}
          </KVText>
          <KVText b3 weight="700">
            {modelItem.model_name}
          </KVText>
          {gradeItem && (
            <KVText b5 color={gray700} numberOfLines={2} ellipsizeMode="tail">
              {joinTexts(modelYearText(gradeItem.year && formatTwoYear(gradeItem.year)), gradeItem.grade_name)}
            </KVText>
          )}
        </View>
        <KVImage
          uri={externalColorCarImg || modelItem.model_img_path}
          width={adjustScale(110)}
          height={adjustScale(66)}
          resizeMode="contain"
        />
      </RowView>
      {externalColor && <NewCarSelectColorList externalColor={externalColor} internalColor={internalColor} />}
      {props.hasBenefit && <Benefit />}
    </View>
  );
}
