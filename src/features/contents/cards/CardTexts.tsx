import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';

type Props = {
  title: ReactNode;
  /** A line in grey. */
  about: string;
  isAboutFirst?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The title of a card and a line about it. */
export function CardTexts({ title, about, isAboutFirst = false, style }: Props) {
  const { adjustScale } = useKVStyles();
  const { gray500 } = useKVTheme();
  const line = (
    <KVText b5 weight="400" color={gray500} numberOfLines={1}>
      {about}
    </KVText>
  );
  return (
    <View style={[{ gap: adjustScale(4) }, style]}>
      {isAboutFirst && line}
      <KVText b4 weight="600" numberOfLines={2}>
        {title}
      </KVText>
      {!isAboutFirst && line}
    </View>
  );
}
