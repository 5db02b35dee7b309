import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useUser } from '@/core/atoms';
import { DEFAULT_SIGN_IN_TITLE, signInSheet } from '@/core/signInSheet';
import { KVIcon } from '../KVIcon';
import { KVImage } from '../KVImage';
import { KVPressable } from '../KVPressable';
import { KVText } from '../KVText';
import { type StyleValues, useResponsiveStyle } from '../useResponsiveStyle';
import { baseTheme } from './baseTheme';
import { carPriceText } from './formatMoneyToHundredMillion';

type CarIds = { brandId?: number; modelId?: number; gradeId?: number };

export type CarCardItem = {
  name: string;
  imgPath: string;
  /** In won; `carPriceText` says what 0 and -1 mean. */
  minPrice: number;
  description?: string;
  brandName?: string;
  /** Id of the user's bookmark, if there is one. */
  bookmarkId?: number;
  carIds?: CarIds;
};

type CarCardProps = CarCardItem & {
  /** Whether the card has the button that adds or removes a bookmark. */
  hasBookmark?: boolean;
  descriptionLineCount?: number;
  onPress?: (carIds: CarIds) => unknown;
  /** Called to add a bookmark, or to remove the one with this id. For a signed-out user, called after the sign-in. */
  onPressBookmark?: (bookmarkId?: number) => unknown;
  containerStyle?: StyleProp<ViewStyle>;
  imageContainerStyle?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** Width to height of a car's picture. */
const PICTURE_RATIO = 163 / 97;
/** Points between the two cards of a row. */
export const CARD_GAP = 1;

const createStyles = ({ adjustScale, windowWidth }: StyleValues) =>
  ({
    card: { width: (windowWidth - CARD_GAP) / 2 },
    bookmark: {
      position: 'absolute',
      top: 0,
      right: 0,
      zIndex: baseTheme.zIndex.layout,
      paddingTop: adjustScale(10),
      paddingRight: adjustScale(12),
      paddingBottom: adjustScale(10),
      paddingLeft: adjustScale(12),
    },
    bookmarkIcon: { width: adjustScale(24), height: adjustScale(26) },
    picture: { paddingHorizontal: adjustScale(12), height: adjustScale(186), justifyContent: 'center' },
    pictureBelowBookmark: {
      paddingHorizontal: adjustScale(12),
      paddingTop: adjustScale(56),
      paddingBottom: adjustScale(32),
    },
    content: { paddingTop: adjustScale(12), paddingHorizontal: adjustScale(12) },
    brand: { marginTop: adjustScale(4) },
    price: { marginTop: adjustScale(8) },
  }) as const;

export function CarCard(props: CarCardProps) {
  const {
    name,
    imgPath,
    minPrice,
    description,
    brandName,
    bookmarkId,
    carIds = {},
    hasBookmark = false,
    descriptionLineCount = 2,
    onPress,
    onPressBookmark,
    containerStyle,
    imageContainerStyle,
    contentContainerStyle,
  } = props;
  const { styles, gray200, gray500 } = useResponsiveStyle(createStyles);
  const { isSignedIn } = useUser();
  return (
    <View style={[styles.card, containerStyle]}>
      <KVPressable onPress={() => onPress?.(carIds)}>
        <View
          style={[
            hasBookmark ? styles.pictureBelowBookmark : styles.picture,
            { backgroundColor: gray200 },
            imageContainerStyle,
          ]}
        >
          <KVImage uri={imgPath} fullWidth aspectRatio={PICTURE_RATIO} />
        </View>
        <View style={[styles.content, contentContainerStyle]}>
          <KVText b5 weight="600">
            {name}
          </KVText>
          {!!description && (
            <KVText dt1 color={gray500} numberOfLines={descriptionLineCount} ellipsizeMode="tail">
              {description}
            </KVText>
          )}
          {!!brandName && (
            <KVText dt2 weight="600" containerStyle={styles.brand}>
              {brandName}
            </KVText>
          )}
          <KVText b5 weight="700" containerStyle={styles.price}>
            {carPriceText(minPrice)}
          </KVText>
        </View>
      </KVPressable>
      {/* The bookmark stands beside the card, not in it: screen readers would take the card and all in it for one button. */}
      {hasBookmark && (
        <KVPressable
          accessibilityLabel={`${name} 북마크`}
          aria-selected={bookmarkId !== undefined}
          onPress={() =>
            isSignedIn
              ? onPressBookmark?.(bookmarkId)
              : signInSheet.open({ title: DEFAULT_SIGN_IN_TITLE, onSignedIn: onPressBookmark })
          }
          style={styles.bookmark}
        >
          <KVIcon
            icon={bookmarkId === undefined ? 'icon-bookmark-wh' : 'icon-bookmark-wh-fill'}
            color={gray500}
            style={styles.bookmarkIcon}
          />
        </KVPressable>
      )}
    </View>
  );
}
