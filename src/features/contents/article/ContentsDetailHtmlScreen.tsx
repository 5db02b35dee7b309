import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/core/navigation';
import { settings } from '@/core/settings';
import { shareLink } from '@/core/share';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CarShareNavigation } from '@/features/new-car-catalogue/shared';
import { links } from '@/platform/links';
import { Picture } from '../cards/Picture';
import { contentsQuery, detailFromLists } from '../contentsQuery';
import { LoadedContent } from '../LoadedContent';
import { MoreContents } from '../MoreContents';
import { ArticleBody } from './ArticleBody';
import { ContentsServiceLinkToast } from './ContentsServiceLinkToast';

/**
 * The height of the picture above the article on a phone, in points. In wider windows the picture is higher, and the
 * link to the service disappears a little before the end of the text.
 */
const PICTURE_HEIGHT = 211;

export default function ContentsDetailHtmlScreen({ navigation, route }: ScreenProps<'ContentsDetailHtml'>) {
  const id = Number(route.params.id);
  const { adjustScale, basePadding, navigationHeaderHeight, windowHeight, white } = useResponsiveStyle();
  const { top } = useSafeAreaInsets();
  const detail = useQuery(contentsQuery.detail(id));
  const [bodyHeight, setBodyHeight] = useState(0);
  /** Whether the user has begun to scroll and is not at the end of the text: only then the link to the service shows. */
  const [isInBody, setIsInBody] = useState(false);
  const service = detail.data?.contents_service_link;
  // The lists do not say whether the article has a text: most have one. If the details fail, what is being read stays.
  const hasBody = detail.isPlaceholderData || detail.isLoadingError || !!detail.data?.content_detail_list.length;
  const data = detail.isLoadingError ? detailFromLists(id) : detail.data;

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    setIsInBody(y > navigationHeaderHeight + top && y < PICTURE_HEIGHT + bodyHeight - windowHeight);
  };
  const share = () => shareLink('CONTENT', `${settings.APP_SCHEME}://contents/html/${id}`);
  return (
    <View style={{ flex: 1, overflow: 'hidden', backgroundColor: white }}>
      <CarShareNavigation navigation={navigation} rightPadding={8} onPressShare={share} />
      <ScrollView bounces={false} overScrollMode="never" scrollEventThrottle={50} onScroll={handleScroll}>
        <LoadedContent query={{ ...detail, data }}>
          {({ contents_header: { title, thumbnail } }) => (
            <>
              <Picture uri={thumbnail} fullWidth aspectRatio={375 / 211} />
              <KVText
                b1
                weight="700"
                accessibilityRole="header"
                containerStyle={{ padding: basePadding, paddingTop: adjustScale(24) }}
              >
                {title}
              </KVText>
              {hasBody && <ArticleBody id={id} title={title} height={bodyHeight} onHeightChange={setBodyHeight} />}
            </>
          )}
        </LoadedContent>
        <MoreContents kind="magazine" id={id} />
      </ScrollView>
      {!!service?.url && (
        <ContentsServiceLinkToast
          visible={isInBody}
          headImage={service.img_src}
          title={service.title}
          onPress={() => links.open(service.url).catch(() => {})}
        />
      )}
    </View>
  );
}
