import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVDivider } from '@/design-system/KVDivider';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = { tipList: string[]; style?: StyleProp<ViewStyle> };

export function TipCard({ tipList, style }: Props) {
  const { gray50, gray100, gray700, blue500, adjustScale } = useResponsiveStyle();
  return (
    <View
      style={[
        { gap: adjustScale(12), padding: adjustScale(16), borderRadius: adjustScale(12), backgroundColor: gray50 },
        style,
      ]}
    >
      <KVText b5 weight="600">
        <KVText b5 weight="700" color={blue500}>
          {'TIP_ '}
        </KVText>
        {' 카브린이 알려주는 정비 팁!'}
      </KVText>
      <KVDivider size={1} color={gray100} />
      {tipList.map((tip) => (
        <KVText key={tip} b5 color={gray700}>
          {tip}
        </KVText>
      ))}
    </View>
  );
}
