import { type Ref, startTransition, useState } from 'react';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { FieldInput, type FieldInputRef } from '@/design-system/FieldInput';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { placeNoun } from '../categories';

const createStyles = ({ adjustScale, basePadding, fullBorderRadius }: StyleValues) =>
  ({
    bar: {
      flex: 1,
      borderRadius: fullBorderRadius,
      borderWidth: adjustScale(1.5),
      paddingVertical: adjustScale(10),
      paddingRight: adjustScale(12),
    },
    withPadding: { paddingLeft: basePadding },
    category: { flexDirection: 'row', alignItems: 'center' },
    input: { flex: 1, fontSize: adjustScale(16), height: adjustScale(24) },
  }) as const;

type Props = {
  ref?: Ref<FieldInputRef>;
  category: NearbyServiceCategory;
  value: string;
  autoFocus?: boolean;
  isOpenSearchResultMenu: boolean;
  onPressCategory: () => unknown;
  onChange: (text: string) => void;
  onFocus: () => void;
};

/** The category, which opens the menu of categories, and the field for a name. */
export function NearbyServiceSearchBar(props: Props) {
  const { ref, category, value, autoFocus, isOpenSearchResultMenu, onPressCategory, onChange, onFocus } = props;
  const { styles, gray700, gray900, green500, transparent } = useResponsiveStyle(createStyles);
  // The field shows each letter at once; the search follows when there is time.
  const [text, setText] = useState(value);
  const handleChange = (newText: string) => {
    setText(newText);
    startTransition(() => onChange(newText));
  };
  // The category stands before the field: of "전기차 충전소" the placeholder needs only "충전소".
  const noun = placeNoun(category).split(' ').at(-1);
  return (
    <RowView
      gap={4}
      style={[
        styles.bar,
        { borderColor: isOpenSearchResultMenu ? transparent : gray900 },
        !isOpenSearchResultMenu && styles.withPadding,
      ]}
    >
      <KVPressable accessibilityLabel={`${category}, 종류 바꾸기`} onPress={onPressCategory} style={styles.category}>
        <KVText b4 color={gray700}>
          {category}
        </KVText>
        <KVIcon icon="icon-caret-down-sm-24" />
      </KVPressable>
      <FieldInput
        ref={ref}
        value={text}
        autoFocus={autoFocus}
        onChangeText={handleChange}
        onFocus={onFocus}
        placeholder={`장소명 또는 ${noun}명 검색`}
        selectionColor={green500}
        returnKeyType="search"
        style={styles.input}
      />
    </RowView>
  );
}
