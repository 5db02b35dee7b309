import { useQuery } from '@tanstack/react-query';
import { ScrollView, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { KVDivider } from '@/design-system/KVDivider';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { contentsQuery } from '../contentsQuery';
import { LoadedContent } from '../LoadedContent';
import { MoreContents } from '../MoreContents';
import { usePauseRadio } from './usePauseRadio';
import { VideoPlayer } from './VideoPlayer';
import { videoId } from './videoId';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    about: { gap: adjustScale(16), padding: basePadding, paddingBottom: adjustScale(24) },
    channel: { flexDirection: 'row', alignItems: 'center', gap: adjustScale(12) },
    picture: { borderRadius: adjustScale(20) },
  }) as const;

export default function ContentsDetailMovieScreen({ route }: ScreenProps<'ContentsDetailMovie'>) {
  const { styles, adjustScale, white, gray100 } = useResponsiveStyle(createStyles);
  const id = Number(route.params.id);
  const detail = useQuery(contentsQuery.detail(id));
  usePauseRadio();
  return (
    <ScrollView style={{ flex: 1, backgroundColor: white }}>
      <VideoPlayer video={videoId(detail.data?.content_detail_list[0]?.video_src)} />
      <LoadedContent query={detail}>
        {({ contents_header: { title, profile_img, category_nm } }) => (
          <View style={styles.about}>
            <KVText b2 weight="700" accessibilityRole="header">
              {title}
            </KVText>
            <KVDivider size={1} color={gray100} />
            <View style={styles.channel}>
              {!!profile_img && (
                <KVImage uri={profile_img} width={adjustScale(40)} aspectRatio={1} style={styles.picture} />
              )}
              <KVText b4>{category_nm}</KVText>
            </View>
          </View>
        )}
      </LoadedContent>
      <MoreContents kind="tv" id={id} horizontal />
    </ScrollView>
  );
}
