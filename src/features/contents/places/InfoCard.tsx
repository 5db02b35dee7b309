import { ScrollView, View } from 'react-native';
import type { ContentsPlaceInfo } from '@/api/rest/contents.types';
import { KVActionSheet } from '@/design-system/KVActionSheet';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { links } from '@/platform/links';
import { Picture } from '../cards/Picture';
import type { PlacePhoto } from '../routes';
import { type Goal, guideToPlace } from './guideToPlace';
import { InfoRow } from './InfoRow';

const GOALS: { id: Goal; name: string }[] = [
  { id: 'direct', name: '식당으로 안내' },
  { id: 'parking', name: '근처 주차장으로 안내' },
];

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    card: { paddingVertical: adjustScale(16) },
    photos: { gap: adjustScale(8), paddingHorizontal: basePadding },
    photo: { borderRadius: adjustScale(8) },
    info: { paddingHorizontal: basePadding },
    name: { paddingVertical: adjustScale(18) },
  }) as const;

/** The opening hours: "10:00 ~ 20:00, 매주 화요일 휴무", or "10:00 ~ 20:00, 연중무휴". */
const openingHours = ({ op_time, refresh_day }: ContentsPlaceInfo) =>
  op_time && (refresh_day ? `${op_time}, ${refresh_day}${/휴무|무휴/.test(refresh_day) ? '' : ' 휴무'}` : op_time);

/** The first telephone number in a text: "033-000-0141 / 010-000-0142". */
const firstNumberIn = (tel: string) => /((\+82\D?\d{1,2}|0\d{1,3})\D{0,2})?\d{3,4}\D{0,2}\d{4}/.exec(tel)?.[0] ?? tel;

type Props = { data: ContentsPlaceInfo; onPress: (photo: PlacePhoto, index: number) => unknown };

/** A place that an episode visits: photos, address, opening hours and telephone number. */
export function InfoCard({ data, onPress }: Props) {
  const { styles, adjustScale, gray700, 'primary-green500': green } = useResponsiveStyle(createStyles);
  const goalSheet = useBottomSheet();
  const photos = data.contents_info_images_list ?? [];
  const hoursText = openingHours(data);
  const { tel, parking_addr } = data;
  return (
    <View style={styles.card}>
      {!!photos[0]?.info_img && (
        <ScrollView
          horizontal
          scrollsToTop={false}
          nestedScrollEnabled
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.photos}
        >
          {photos.map((photo, index) => (
            <KVPressable
              key={photo.contents_img_id}
              accessibilityLabel={`${data.name} 사진 ${index + 1}`}
              onPress={() => onPress(photo, index)}
            >
              <Picture uri={photo.info_img} width={adjustScale(120)} aspectRatio={1} style={styles.photo} />
            </KVPressable>
          ))}
        </ScrollView>
      )}
      <View style={styles.info}>
        {!!data.name && (
          <KVText b2 weight="600" containerStyle={styles.name}>
            {data.name}
          </KVText>
        )}
        <InfoRow
          icon="icon-location-pin-filled-16"
          text={data.addr ?? ''}
          button={{
            text: '경로안내',
            color: green,
            onPress: () => (parking_addr ? goalSheet.openSheet() : guideToPlace(data, 'direct')),
          }}
        />
        {!!hoursText && <InfoRow icon="icon-clock-filled-16" text={hoursText} />}
        {!!tel && (
          <InfoRow
            icon="icon-phone-filled-16"
            text={tel}
            button={{
              text: '전화하기',
              color: gray700,
              onPress: () => links.open(`tel:${firstNumberIn(tel)}`).catch(() => {}),
            }}
          />
        )}
      </View>
      <KVActionSheet
        label="경로안내"
        visible={goalSheet.isVisible}
        menuList={GOALS}
        canCloseBackdropPress
        onPress={(goal) => guideToPlace(data, goal as Goal)}
        onClose={goalSheet.closeSheet}
      />
    </View>
  );
}
