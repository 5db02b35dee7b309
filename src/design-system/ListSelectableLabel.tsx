import type { IconKey } from './assetRegistry';
import { KVHighlightText } from './KVHighlightText';
import { KVIcon } from './KVIcon';
import { KVImage } from './KVImage';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { KVStyles, useKVStyles } from './scaling';
import { useKVTheme } from './theme';
import { useResponsiveStyle } from './useResponsiveStyle';

type ListSelectableLabelProps = {
  text: string;
  /** Address of a logo. */
  url?: string;
  icon?: IconKey;
  /** Edge of logo or icon in design points. */
  pictureSize?: number;
  selected?: boolean;
  /** Marked wherever it occurs in the text. */
  searchKeyword?: string;
  onPress?: () => unknown;
};

const sheet = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: basePadding,
      minHeight: adjustScale(64),
      paddingVertical: adjustScale(12),
    },
    picture: { marginRight: adjustScale(12) },
    text: { flex: 1 },
    check: { marginLeft: adjustScale(12) },
  } as const;
};

/** One choice of a list or sheet. */
export function ListSelectableLabel(props: ListSelectableLabelProps) {
  const { adjustScale } = useKVStyles();
  const { text, url, icon, pictureSize = 24, selected = false, searchKeyword, onPress } = props;
  const { styles } = useResponsiveStyle(sheet);
  const { green50 } = useKVTheme();
  return (
    <KVPressable
      aria-selected={selected}
      onPress={onPress}
      pressedOpacity={onPress ? 0.2 : 1}
      style={[styles.row, selected && { backgroundColor: green50 }]}
    >
      {!!url && (
        <KVImage
          uri={url}
          width={adjustScale(pictureSize)}
          aspectRatio={1}
          resizeMode="contain"
          containerStyle={styles.picture}
        />
      )}
      {icon && <KVIcon icon={icon} size={pictureSize} containerStyle={styles.picture} />}
      {searchKeyword ? (
        <KVHighlightText text={text} highlightText={searchKeyword} containerStyle={styles.text} />
      ) : (
        <KVText containerStyle={styles.text}>{text}</KVText>
      )}
      {selected && <KVIcon icon="icon-check-green-24" containerStyle={styles.check} />}
    </KVPressable>
  );
}
