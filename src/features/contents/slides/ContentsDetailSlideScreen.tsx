import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { contentsQuery } from '../contentsQuery';
import { LoadedContent } from '../LoadedContent';
import { PageDots } from './PageDots';
import { PicturePages } from './PicturePages';

/** A content that consists of picture cards. */
export default function ContentsDetailSlideScreen({ route }: ScreenProps<'ContentsDetailSlide'>) {
  const { adjustScale } = useKVStyles();
  // The placeholder from the lists has no pictures.
  const detail = useQuery({
    ...contentsQuery.detail(Number(route.params.id)),
    placeholderData: undefined,
    // Without a card there is nothing to show.
    select: (content) => (content?.content_detail_list.length ? content : null),
  });
  return (
    <SubScreenView style={{ alignItems: 'center', justifyContent: 'center' }}>
      <LoadedContent query={detail}>
        {({ content_detail_list }) => {
          const pictures = content_detail_list.map(({ img_src }, index) => ({ key: index, uri: img_src }));
          return (
            <PicturePages pictures={pictures}>
              {({ index, scrollToPage }) => (
                <>
                  {/* In a low window this space goes before the picture becomes smaller. */}
                  <View style={{ height: adjustScale(76), flexShrink: 1000 }} />
                  <PageDots count={pictures.length} index={index} onPress={scrollToPage} />
                </>
              )}
            </PicturePages>
          );
        }}
      </LoadedContent>
    </SubScreenView>
  );
}
