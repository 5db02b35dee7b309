import type { ReactNode } from 'react';
import type { IconKey } from './assetRegistry';
import { ChoiceRow } from './ChoiceRow';
import { KVHighlightText } from './KVHighlightText';
import { KVIcon } from './KVIcon';
import { KVImage } from './KVImage';
import { KVText } from './KVText';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

type ListSelectableLabelProps = {
  text: string;
  /** Address of a logo. */
  url?: string;
  icon?: IconKey;
  /** In place of `url` and `icon`. */
  picture?: ReactNode;
  /** Edge of the logo or icon in design points. */
  pictureSize?: number;
  selected?: boolean;
  /** A keyword to mark in the text. */
  searchKeyword?: string;
  onPress?: () => unknown;
};

/** The height of a row whose text has one line, in design points. */
export const SELECTABLE_LABEL_HEIGHT = 64;

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    row: { minHeight: adjustScale(SELECTABLE_LABEL_HEIGHT), paddingVertical: adjustScale(12) },
    text: { flex: 1 },
  }) as const;

/** A choice with a text and an optional picture, for lists and sheets. */
export function ListSelectableLabel(props: ListSelectableLabelProps) {
  const { styles, adjustScale } = useResponsiveStyle(createStyles);
  const { text, url, icon, picture, pictureSize = 24, selected = false, searchKeyword, onPress } = props;
  return (
    <ChoiceRow isSelected={selected} onPress={onPress} pressedOpacity={onPress ? 0.2 : 1} style={styles.row}>
      {!!url && <KVImage uri={url} width={adjustScale(pictureSize)} aspectRatio={1} resizeMode="contain" />}
      {icon && <KVIcon icon={icon} size={pictureSize} />}
      {picture}
      {searchKeyword ? (
        <KVHighlightText text={text} highlightText={searchKeyword} containerStyle={styles.text} />
      ) : (
        <KVText containerStyle={styles.text}>{text}</KVText>
      )}
    </ChoiceRow>
  );
}
