import { type Ref, useImperativeHandle, useRef } from 'react';
import { FlatList, View } from 'react-native';
import type { RoadAddress } from '@/api/rest/roadAddress.types';
import { KVDivider } from '@/design-system/KVDivider';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { KVTextInput, type KVTextInputRef } from '@/design-system/KVTextInput';
import { LoadError } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { AddressList } from './AddressList';
import { AddressSearchTip } from './AddressSearchTip';
import { useAddressSearch } from './useAddressSearch';

const createStyles = ({ adjustScale, basePadding, gray100, gray50 }: StyleValues) =>
  ({
    container: { flex: 1 },
    field: { marginHorizontal: basePadding },
    line: { borderBottomWidth: 1, borderRadius: 0, paddingHorizontal: 0, borderBottomColor: gray100 },
    tips: { padding: basePadding },
    noResult: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: adjustScale(16),
      backgroundColor: gray50,
    },
    count: { paddingHorizontal: basePadding, paddingTop: adjustScale(16) },
  }) as const;

export type AddressListHandle = { focusTextInput: () => void };
type Props = { ref?: Ref<AddressListHandle>; onPress: (address: RoadAddress) => unknown };

/** The field for a search and, below it, the tips or the addresses that were found. */
export function CommonAddressList({ ref, onPress }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  const input = useRef<KVTextInputRef>(null);
  useImperativeHandle(ref, () => ({ focusTextInput: () => input.current?.focus() }), []);
  const search = useAddressSearch();
  return (
    <View style={styles.container}>
      <KVTextInput
        ref={input}
        accessibilityLabel="주소 검색어"
        placeholder="도로명, 건물명 또는 지번 입력"
        value={search.keyword}
        isSearch
        hasBorder={false}
        hasClearButton
        returnKeyType="search"
        enterKeyHint="search"
        onChangeText={search.changeKeyword}
        onClearPress={search.clear}
        onFocus={search.resetEmptySearch}
        onSubmitEditing={search.search}
        containerStyle={styles.field}
        textContainerStyle={styles.line}
      />
      <SearchResult {...search} onPress={onPress} />
    </View>
  );
}

type SearchResultProps = Pick<ReturnType<typeof useAddressSearch>, 'rows' | 'isLoading' | 'hasFailed' | 'retry'> &
  Pick<Props, 'onPress'>;

function SearchResult({ rows, isLoading, hasFailed, retry, onPress }: SearchResultProps) {
  const { styles, gray500, green500 } = useResponsiveStyle(createStyles);
  if (isLoading) return <Loading />;
  if (hasFailed) return <LoadError errorSubject="주소를" onRetry={retry} />;
  if (!rows) {
    return (
      <>
        <KVDivider size={8} />
        <AddressSearchTip containerStyle={styles.tips} />
      </>
    );
  }
  if (rows.length === 0) {
    return (
      <View style={styles.noResult}>
        <KVIcon icon="icon-info-80" size={80} />
        <KVText b4 color={gray500}>
          검색 결과가 없습니다
        </KVText>
      </View>
    );
  }
  return (
    <FlatList
      data={rows}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      keyExtractor={({ roadAddr }, index) => `${roadAddr}-${index}`}
      ListHeaderComponent={
        <KVText b4 containerStyle={styles.count}>
          총{' '}
          <KVText b4 weight="600" color={green500}>
            {String(rows.length)}
          </KVText>
          건
        </KVText>
      }
      // Each `AddressList` is one row.
      renderItem={({ item }) => <AddressList address={item} onPress={() => onPress(item)} />}
    />
  );
}
