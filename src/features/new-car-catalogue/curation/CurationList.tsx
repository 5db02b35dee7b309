import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { CurationItem } from './curationApi';

type Props = Pick<ScrollViewProps, 'onScroll' | 'onContentSizeChange'> & {
  ref?: Ref<ScrollView>;
  curationList: CurationItem[];
  onPressItem: (curation: CurationItem) => unknown;
};

const createStyles = ({ adjustScale, basePadding, fullBorderRadius }: StyleValues) => {
  const picture = adjustScale(30);
  return {
    row: { gap: adjustScale(8), paddingHorizontal: basePadding },
    chip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(8),
      padding: adjustScale(6),
      paddingRight: adjustScale(14),
      borderRadius: fullBorderRadius,
      borderWidth: 1,
      borderColor: 'rgba(255, 255, 255, 0.2)',
    },
    picture: { width: picture, height: picture, borderRadius: picture / 2 },
  } as const;
};

/** One row of curations, each with its keyword. */
export function CurationList({ curationList, onPressItem, ...scrollProps }: Props) {
  const { styles, white } = useResponsiveStyle(createStyles);
  return (
    <ScrollView
      {...scrollProps}
      horizontal
      scrollsToTop={false}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      contentContainerStyle={styles.row}
    >
      {curationList.map((curation) => (
        <KVPressable key={curation.id} onPress={() => onPressItem(curation)} style={styles.chip}>
          <KVImage uri={curation.thumbnailPath} style={styles.picture} />
          <KVText b5 weight="600" color={white}>
            {curation.keyword}
          </KVText>
        </KVPressable>
      ))}
    </ScrollView>
  );
}
