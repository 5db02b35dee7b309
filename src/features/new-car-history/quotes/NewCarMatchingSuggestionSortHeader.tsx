import { View } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  /** Missing while the quotes load. */
  suggestionCount?: number;
  currentSortText: string;
  isSortOpen: boolean;
  onSortPress: () => unknown;
};

/** The number of quotes and their order. */
export function NewCarMatchingSuggestionSortHeader(props: Props) {
  const { gray50, gray700, 'primary-green500': green, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <RowView style={{ paddingHorizontal: basePadding, paddingVertical: adjustScale(12), backgroundColor: gray50 }}>
      {props.suggestionCount === undefined ? (
        <View />
      ) : (
        <KVText b4 weight="600">
          {'총 '}
          <KVText b4 weight="600" color={green}>
            {props.suggestionCount}
          </KVText>
          건
        </KVText>
      )}
      <KVPressable
        aria-expanded={props.isSortOpen}
        onPress={props.onSortPress}
        style={{ flexDirection: 'row', alignItems: 'center' }}
      >
        <KVText b5 color={gray700}>
          {props.currentSortText}
        </KVText>
        <KVIcon icon={props.isSortOpen ? 'icon-caret-up-sm-gray-24' : 'icon-caret-down-sm-gray-24'} />
      </KVPressable>
    </RowView>
  );
}
